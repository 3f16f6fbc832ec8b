/*
 * Setup only stores the outcome and the two cards; the work starts in Open, the task that
 * SetAnimationEnd begins. Open halts the effect, fills in words, names and card images, waits for
 * the pictures, then lets the animation run to its "End" tag and marks the effect as ended. Either
 * card may be null.
 */
using System.Collections;
using Brannock.Effect;
using Brannock.Extensions;
using Brannock.Utility;
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>Turns over the cards that both players have set, and lets them collide if they do.</summary>
public sealed class CardOpenDisplayEffect : EffectUnitAnimator
{
    [Fill] private Label battingText, battingReason, myCardName, opponentCardName, ownTag, oppositeTag;
    [Fill] private CardImageUI Card1, Card2;
    [Fill] private SceneObject card1FrameObject, card2FrameObject;

    /// <summary>For a side that has set nothing.</summary>
    [Fill] private Sprite noSetSprite;

    private BattingType result;
    private ICard? myCard, opponentCard;

    public void Setup(BattingType result, ICard? myCard, ICard? opponentCard) => (this.result, this.myCard, this.opponentCard) = (result, myCard, opponentCard);

    protected override void SetAnimationEnd() => StartTask(Open(), whileActive: true);

    private IEnumerator Open()
    {
        // Held until the wait for the pictures is over, so that no card is turned over before its
        // image is there.
        Pause();
        Transform.StretchFull();
        (battingText.Text, battingReason.Text) = result == BattingType.NamedBatting
            ? ("Named Batting", Localization.Get("Battle/clash_of_legends"))
            : ("Batting", Localization.Get("Battle/clash"));
        // None also gets the plain clash words above; it is the trigger that sets it apart.
        EffectAnimator!.SetTrigger(result == BattingType.None ? "Open" : "Batting");
        // Names the players for a live watcher; otherwise the tags keep the text they have.
        if (BattleManager.Instance is { Watching.IsLive: true, Players: var players })
            (ownTag.Text, oppositeTag.Text) = (players.Self.Name, players.Opponent.Name);
        var pictures = new PictureWait();
        ShowSide(myCard, Card1, card1FrameObject, myCardName, pictures);
        ShowSide(opponentCard, Card2, card2FrameObject, opponentCardName, pictures);
        yield return pictures;

        Unpause();
        yield return new WaitForAnimationByTag(EffectAnimator, "End");
        animationEnd = true;
    }

    private void ShowSide(ICard? card, CardImageUI image, SceneObject frame, Label name, PictureWait pictures)
    {
        frame.SetActive(card is not null);
        name.SceneObject.SetActive(card is not null);
        if (card is null)
        {
            // This side expects no picture, so it doesn't hold up the wait in Open.
            image.SetCardImage(noSetSprite, null);
            image.CardColor = Color.White;
            image.FrameColor = Color.Clear;
            return;
        }

        name.Text = card.Name;
        image.FrameColor = Color.White;
        image.LoadCard(card, pictures.Expect());
    }
}
