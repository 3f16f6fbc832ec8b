/*
 * Setup looks up the dialogue's words by its id and gives each of the two speakers a card, a name,
 * a picture and a line. The animation then calls SpeakFirst and SpeakSecond, which play the voice
 * of the card that Setup stored, so Setup has to come first.
 */
using Brannock.Effect;
using Engine;
using Game.Cards;
using Game.Master;
using Requests;

namespace Game.Battle;

/// <summary>Two cards on the field say a line each, which the animation lets them do in turn.</summary>
[AnimationEvents(nameof(SpeakFirst), nameof(SpeakSecond))]
public sealed class BattleDialogueDisplay : EffectUnitAnimator
{
    [Fill] private DialogueData fast = new(), second = new();

    /// <summary>A dialogue that the tables lack plays without words.</summary>
    public void Setup(DialogueReceiveData data)
    {
        var lines = data.Dialogue is { } dialogue ? MasterDataManager.DialogueSources.Latest?.GetById(dialogue.DialogueId) : null;
        // Without lines the card is dropped too, so name, picture and voice stay away along with
        // the words.
        fast.Show(lines is null ? null : CardOf(data.Dialogue!.FirstCard), lines?.FirstWords);
        second.Show(lines is null ? null : CardOf(data.Dialogue!.SecondCard), lines?.SecondWords);
    }

    public void SpeakFirst() => fast.Speaker?.Voice?.PlayOneShot(CardVoiceType.Speech, false);

    public void SpeakSecond() => second.Speaker?.Voice?.PlayOneShot(CardVoiceType.Speech, false);

    /// <summary>
    /// Yields null for a missing speaker, or when PlayerById finds nobody for the user id.
    /// </summary>
    private static ICard? CardOf(DialogueReceiveData.CardData? speaker) =>
        speaker is null ? null : BattleManager.Instance!.Players.PlayerById(speaker.UserId)?.CurrentDeck.GetCardByIndex(speaker.CardIndex);

    /// <summary>One of the two speakers.</summary>
    [Fill]
    public sealed class DialogueData
    {
        public Label NameText { get; set; }

        public Label WorldsText { get; set; }

        public Picture CardImage { get; set; }

        public ICard? Speaker { get; private set; }

        public void Show(ICard? card, string? words)
        {
            Speaker = card;
            NameText.Text = card?.Name ?? "";
            WorldsText.Text = words ?? "";
            // Hides the picture of an earlier speaker. Without a card it stays hidden.
            CardImage.Enabled = false;
            if (card is not null)
                CharaImageUtils.LoadSpriteByMasterId(card.OverrideCardImageId ?? card.MasterId, CardImage.Expect());
        }
    }
}
