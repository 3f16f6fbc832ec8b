using Content.Building;
using Content.Pictures.Places;
using static Content.Pictures.Items.ItemPictures;
using static Content.Pictures.PictureSteps;

namespace Content.Pictures.Shop;

/// <summary>Packs, decks and goods, by the names that the shop's catalogue uses.</summary>
internal sealed class ShopSteps : IStepSet
{
    private static readonly string[] sources = ["Pictures/Shop"];

    private static readonly string[][] banners =
    [
        ["fox", "queen", "knight"], ["raven", "mage", "wolf"], ["ronin", "dragon", "demon"], ["captain", "kraken", "shark"], ["angel", "phoenix", "owl"], ["golem", "stag", "treant"],
    ];

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_shop", sources, () =>
        [
            Thing("Basic", "items/pack", Element.Light),
            .. Enumerable.Range(0, 4).Select(i => Thing($"Pack_{i + 1}", "items/pack", (Element)i)),
            .. Enumerable.Range(0, 4).Select(i => Thing($"Deck_{i + 1}", "items/card_back", (Element)i)),
            Thing("UI_Shop_Icon_Key", "key", Element.Water),
            .. Enumerable.Range(100, 4).Select(id => Thing($"Commons_Icon_Item_Ticket_{id}", "items/ticket", (Element)(id % 4))),
        ]),
        Bundle("tex_packtickets", sources, () => Enumerable.Range(100, 4).Select(id => Thing($"{id}", "items/ticket", (Element)(id % 4)))),
        Bundle("tex_expansionimages", sources, () => new[] { ("001", "tower"), ("002", "windmill"), ("003", "gate"), ("10000501", "tower") }
            .Select((mark, i) => Thing(mark.Item1, mark.Item2, (Element)(i % 4)))),
        Step("banners", sources, output => banners.Index().AsParallel().ForAll(banner => output.Write(
            $"pictures/banner/shop/shop_banner_id_{banner.Index + 1}.png",
            PictureFile.Png(Banners.Width, Banners.Height, canvas => Banners.Draw(canvas, banner.Index + 20, (Element)(banner.Index % 4), banner.Item))))),
    ];
}
