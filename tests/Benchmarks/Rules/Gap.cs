using Server.Battle.Rules;
using Server.Cards;

/// <summary>A place in a deck in which cards or shields are tried: two copies of a card, or one shield.</summary>
/// <param name="Displaced">What the deck would hold there otherwise.</param>
/// <param name="Fill">Gives the whole deck.</param>
internal sealed record Gap(int Displaced, Func<int, SideSetup> Fill)
{
    private const int Copies = 2;

    public static Gap ForShield(SideSetup deck, int slot) =>
        new(deck.Shields[slot], shield => deck with { Shields = [.. deck.Shields.Select((held, index) => index == slot ? shield : held)] });

    /// <param name="kept">Three copies of each are taken, as far as there is room.</param>
    public static Gap ForCard(IEnumerable<int> kept, int displaced, IReadOnlyList<int> shields)
    {
        var rest = kept.SelectMany(card => Enumerable.Repeat(card, DeckRules.MostCopies)).Take(Deck.CardSlots - Copies).ToList();
        return new Gap(displaced, card => new SideSetup { Cards = [.. rest, .. Enumerable.Repeat(card, Copies)], Shields = shields });
    }
}
