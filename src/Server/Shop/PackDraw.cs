using Server.Cards;

namespace Server.Shop;

/// <summary>What the packs of one form hold.</summary>
internal sealed class PackDraw(MasterTables tables, PackOffer offer, PackForm form)
{
    public const int CardsInPack = 6;

    public Odds Usual { get; } = Odds.ByRarity(tables, offer.Expansion, Offers.Rates);

    /// <summary>For the sixth card of each pack, where that differs.</summary>
    public Odds? Last { get; } =
        offer.LastCards is { } cards ? Odds.OneOf(tables, cards) : offer.LastRates is { } rates ? Odds.ByRarity(tables, offer.Expansion, rates) : null;

    /// <summary>For the very last card of a box, where that is promised.</summary>
    public Odds? Guaranteed { get; } = form.Guarantee is { } rarity ? Odds.Surely(tables, offer.Expansion, rarity) : null;

    /// <summary>Opens one of the form: a pack, or all packs of a box.</summary>
    public List<IPrinting[]> Open(Random random) =>
        [.. Enumerable.Range(1, form.Packs).Select(pack => Enumerable.Range(1, CardsInPack).Select(place => OddsOf(pack, place).Draw(random)).ToArray())];

    private Odds OddsOf(int pack, int place) => place < CardsInPack ? Usual : (pack == form.Packs ? Guaranteed : null) ?? Last ?? Usual;
}
