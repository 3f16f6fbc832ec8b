/*
 * Supplies the paging base with a list of cards. The base moves the index and calls updateDisplay,
 * which draws the current card through the two display controllers, along with the number of
 * copies owned. A pick goes back through the base's Close.
 */
using Brannock.ScreenManagement;

namespace Game.Cards;

/// <summary>Pages through "cards". A pick answers Yes with "index", "card" and "cards".</summary>
public class CardParameterDialog : ParameterDialogBase
{
    protected IReadOnlyList<ICard> cards = [];

    public override int MaxCount => cards.Count;

    public ICard CurrentCard => cards[index.Value];

    /// <summary>What opens the dialog for one card of the catalogue.</summary>
    public static ScreenData CreateScreenData(int cardId) =>
        ScreenData.Of(("index", 0), ("cards", new List<ICard> { GameUtility.Card(cardId)! }));

    public override void StartLoading(ScreenData screenData)
    {
        // Must precede the base call, which at once reads MaxCount for the page buttons and draws
        // the entry at "index".
        cards = screenData.GetValue<IReadOnlyList<ICard>>("cards") ?? cards;
        base.StartLoading(screenData);
    }

    protected override void updateDisplay(Action? callback) => DisplayCard(CurrentCard, callback);

    protected virtual void DisplayCard(ICard card, Action? onCardLoaded)
    {
        CardDisplayController.Display(card, GameDatabase.UserCard.GetCardCount(card.MasterId), onCardLoaded);
        SkillDisplayController.Refresh(card);
    }

    protected override void onSelectClicked() =>
        Close(DialogResult.Yes, ScreenData.Of(("index", index.Value), ("card", CurrentCard), ("cards", cards)));
}
