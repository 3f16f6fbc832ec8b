using System.Collections;
using Brannock.Utility;
using Engine;
using Game.Cards;

/// <summary>The cards of one pack on the table: dealt face down in a ring, and put in order once all are turned.</summary>
public sealed class GachaCard : Component
{
    public const int Slots = 6;

    [Fill]
    private List<GachaCardAnimation> SlotList = [];

    [Fill]
    private Animator CardHaichiAnimator, CardSeiretsuAnimator;

    /// <summary>The slots that hold a card.</summary>
    public List<GachaCardAnimation> Cards { get; } = [];

    /// <summary>Slots for which there is no card stay empty.</summary>
    public void Fill(List<UICardData> cards)
    {
        foreach (var (slot, card) in SlotList.Zip(cards))
        {
            slot.SetGachaImage(card);
            Cards.Add(slot);
        }

        foreach (var empty in SlotList.Skip(cards.Count))
            empty.SceneObject.SetActive(false);
    }

    /// <summary>Shows the pack, which deals itself.</summary>
    public void CardHaichi()
    {
        SceneObject.SetActive(true);
        StartTask(EndDeal());
    }

    /// <summary>Puts the cards in order.</summary>
    public IEnumerator CardSeiretu()
    {
        yield return Wait.While(() => CardHaichiAnimator.Enabled);
        CardSeiretsuAnimator.SetFlag("IsEnd", true);
        yield return new WaitForAnimationByName(CardSeiretsuAnimator, "Card_Seiretsu");
    }

    private IEnumerator EndDeal()
    {
        yield return new WaitForAnimationByName(CardHaichiAnimator, "Cards_Haichi");
        CardHaichiAnimator.Enabled = false;
    }
}
