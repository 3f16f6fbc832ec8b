using Server.Battle.Rules;

namespace Server.Battle.Computer;

/// <summary>What a player knows of a battle.</summary>
internal static class Sight
{
    /// <summary>A copy without the other side's pending placing, its shields, its hand and the battle's dice.</summary>
    public static BattleState Of(BattleState state, int side, ulong seed)
    {
        var view = state.Copy();
        view.Dice = new Dice(seed);
        view.Dialogues = [];
        var other = view[BattleState.Other(side)];
        other.Placing = null;
        other.HideShields();
        GuessHand(other, view[side].Cards[0]);
        return view;
    }

    /// <summary>Decks hold pairs, so the hand is taken to be the second copy of each unit that has been shown once, and then units like these.</summary>
    private static void GuessHand(Side side, Card withoutClue)
    {
        var cards = side.Cards.ToBuilder();
        var shown = new List<Card>();
        for (var index = 0; index < cards.Count; index++)
        {
            if (!side.IsInHand(index) && !cards[index].IsSpell)
                shown.Add(cards[index]);
        }

        // Their places in the deck would tell of its order.
        shown.Sort((left, right) => left.BaseId.CompareTo(right.BaseId));
        var singles = shown.FindAll(card => shown.Count(other => other.BaseId == card.BaseId) == 1);
        var guessed = 0;
        for (var index = 0; index < cards.Count; index++)
        {
            if (!side.IsInHand(index))
                continue;
            var pair = (guessed - singles.Count) / 2;
            cards[index] = guessed < singles.Count ? singles[guessed] : (shown.Count == 0 ? withoutClue : shown[pair % shown.Count]) with { BaseId = -1 - pair };
            guessed++;
        }

        side.Cards = cards.MoveToImmutable();
    }
}
