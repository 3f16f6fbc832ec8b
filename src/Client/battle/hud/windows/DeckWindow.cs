using Engine;
using Game.Cards;
using R3;

namespace Game.Battle;

/// <summary>All cards of the player's deck. Those that are still in it are the hand: none is ever drawn.</summary>
public sealed class DeckWindow : BattleCardWindow
{
    public override void Initialize(IBattlePlayer player)
    {
        base.Initialize(player);
        foreach (var card in player.CurrentDeck.GetCardsExceptNull())
            AddUICard(card, true);
        player.GetAllElements().Select(Observable<int> (level) => level.AddedPoints).Append(player.SP).Merge().Subscribe(_ => UpdateCards()).AddTo(this);
    }

    public override void Show(bool value)
    {
        UpdateCards();
        base.Show(value);
    }

    /// <summary>Lights the cards that the player can afford, counting what the chosen one would give back.</summary>
    public void UpdateCards()
    {
        var refund = BattleManager.Instance!.BattleArea.MyArea.PlacingArea.Refund;
        foreach (var shown in deckCards)
            shown.ToggleSelectable(shown.Card is { Condition: CardCondition.InDeck } card && player.CanAffordCard(card, refund));
    }
}
