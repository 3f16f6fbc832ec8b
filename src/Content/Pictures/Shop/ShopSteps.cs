using Content.Building;
using Content.Pictures.Cards;
using Content.Pictures.Places;
using SkiaSharp;
using static Content.Pictures.Items.ItemPictures;
using static Content.Pictures.PictureSteps;

namespace Content.Pictures.Shop;

/// <summary>Packs, decks and goods, by the names that the shop's catalogue uses.</summary>
internal sealed class ShopSteps : IStepSet
{
    private static readonly string[] sources = ["Pictures/Shop", "Pictures/Places"];

    private static readonly Motif[] expansions =
    [
        new("Expansion1", 61, Element.Fire, ["fox", "phoenix", "stag"], new("はじまりの九折", "FIRST FOLD"), new("カードパック", "CARD PACK")),
        new("Expansion2", 62, Element.Light, ["eagle", "dragon", "windmill"], new("四つの風", "FOUR WINDS"), new("カードパック", "CARD PACK")),
        new("Expansion3", 63, Element.Water, ["knight", "tower", "golem"], new("紙の城", "PAPER KEEP"), new("カードパック", "CARD PACK")),
    ];

    private static readonly Motif welcome = new("Welcome", 64, Element.Light, ["hare", "fox", "owl"], new("ようこそ", "WELCOME"), new("無料のパック", "A FREE PACK"));
    private static readonly Motif moon = new("Moon", 65, Element.Dark, ["moth", "wolf", "raven"], new("三日月のボックス", "CRESCENT"), new("10パック入り", "BOX OF 10 PACKS"));
    private static readonly Motif dragons = new("Dragons", 71, Element.Fire, ["serpent", "dragon", "serpent"], new("四頭の竜", "FOUR DRAGONS"), new("レジェンド4枚", "4 LEGENDS"));
    private static readonly Motif shields = new("Shields", 72, Element.Water, ["round_shield", "winged_shield", "kite"], new("盾の壁", "SHIELD WALL"), new("5枚セット", "SET OF 5"));

    private static readonly Motif[] decks =
    [
        new("Light", 66, Element.Light, ["lion", "phoenix", "stag"], new("夜明けの行進", "DAWN"), new("光のデッキ", "LIGHT DECK")),
        new("Dark", 67, Element.Dark, ["witch", "queen", "ghost"], new("宵闇の宮廷", "DUSK"), new("闇のデッキ", "DARK DECK")),
        new("Fire", 68, Element.Fire, ["boar", "ronin", "panther"], new("紅蓮の一太刀", "CRIMSON"), new("炎のデッキ", "FIRE DECK")),
        new("Water", 69, Element.Water, ["knight", "lighthouse", "crab"], new("珊瑚の港", "CORAL"), new("水のデッキ", "WATER DECK")),
    ];

    /// <summary>For the login bonus and for invitations, which ask for them by number.</summary>
    private static readonly string[][] numberedBanners =
    [
        ["fox", "queen", "knight"], ["raven", "mage", "wolf"], ["ronin", "dragon", "demon"], ["captain", "kraken", "shark"], ["angel", "phoenix", "owl"], ["golem", "stag", "treant"],
    ];

    public IEnumerable<Step> Steps =>
    [
        Bundle("tex_shop", sources, Goods),
        Bundle("tex_gacha", sources, () => OpeningPictures.All),
        Bundle("tex_packtickets", sources, () => [Ticket("100")]),
        Bundle("tex_expansionimages", sources, () => new[] { ("001", "tower"), ("002", "windmill"), ("003", "gate"), ("10000501", "tower") }
            .Select((mark, i) => Thing(mark.Item1, mark.Item2, (Element)(i % 4)))),
        Step("offers", sources, WriteOffers),
        Step("banners", sources, output => numberedBanners.Index().AsParallel().ForAll(banner => output.Write(
            $"pictures/banner/shop/shop_banner_id_{banner.Index + 1}.png",
            PictureFile.Png(Banners.Width, Banners.Height, canvas => Banners.Draw(canvas, banner.Index + 20, (Element)(banner.Index % 4), banner.Item))))),
    ];

    private static IEnumerable<NamedPicture> Goods() =>
    [
        Thing("Basic", "items/pack", Element.Light),
        .. expansions.Append(welcome).Select(motif => Good("Pack_" + motif.Name, canvas => GoodsPictures.DrawPack(canvas, motif))),
        .. expansions.Select(motif => Good("Ticket_" + motif.Name, canvas => GoodsPictures.DrawPackForTicket(canvas, motif))),
        .. decks.Select(motif => Good("Deck_" + motif.Name, canvas => GoodsPictures.DrawDeck(canvas, motif))),
        Good("Pack_" + moon.Name, canvas => GoodsPictures.DrawBox(canvas, moon)),
        Good("Set_" + dragons.Name, canvas => GoodsPictures.DrawFan(canvas, [.. Enumerable.Range(0, 4).Select(i => dragons.Hero with { Element = (Element)i })])),
        Good("Set_" + shields.Name, canvas => GoodsPictures.DrawFan(canvas, [.. shields.Figures.Select((figure, i) => new Subject(i, figure, (Element)i, Rarity.R))])),
        Piece("UI_Shop_Icon_Key", "key", Element.Water),
        Piece("Item_Ticket", "items/ticket", Element.Fire),
        Ticket("Commons_Icon_Item_Ticket_100"),
    ];

    private static NamedPicture Good(string name, Action<SKCanvas> draw) => NamedPicture.Exact(name, GoodsPictures.Size, GoodsPictures.Size, draw);

    private static NamedPicture Piece(string name, string figure, Element element) => Good(name, canvas =>
    {
        canvas.Scale(GoodsPictures.Size / (float)Size);
        Draw(canvas, figure, element);
    });

    private static NamedPicture Ticket(string name) => Thing(name, "items/ticket", Element.Fire);

    /// <summary>Each offer has a banner with its name and one without words; the month's box has a poster too.</summary>
    private static void WriteOffers(Output output)
    {
        Motif[] motifs = [.. expansions, welcome, moon, .. decks, dragons, shields];
        motifs.AsParallel().ForAll(motif =>
        {
            WriteNamed(output, $"pictures/banner/shop/{motif.Name}", motif);
            output.Write($"pictures/banner/shop/{motif.Name}_scene.webp", PictureFile.Photo(Banners.Width, Banners.Height, canvas => Banners.Draw(canvas, motif.Seed, motif.Element, motif.Figures)));
            if (motif == dragons || motif == shields)
                WriteNamed(output, $"pictures/shop/fixed_pack/ja/{motif.Name}", motif);
        });
        Phrase.Write(output, $"pictures/banner/shop/{moon.Name}_poster", 750, 1050, DrawPoster);
    }

    private static void WriteNamed(Output output, string path, Motif motif) => Phrase.Write(output, path, Banners.Width, Banners.Height, (canvas, language) =>
    {
        Banners.ClipCorners(canvas);
        Banners.DrawWithWords(canvas, Banners.Width, Banners.Height, motif.Seed, motif.Element, [motif.Hero.Figure], motif.Title.In(language), motif.Kind.In(language));
    });

    private static void DrawPoster(SKCanvas canvas, string language)
    {
        var dice = new Random(moon.Seed);
        var look = Look.Choose(moon.Hero, dice);
        canvas.Scale(1.5f);
        Scenery.Draw(canvas, moon.Element, look, dice);
        Halo.Draw(canvas, moon.Hero, look);
        Letters.Draw(canvas, moon.Title.In(language), 250, 580, 42, Palette.Snow, 7);
        Letters.Draw(canvas, moon.Kind.In(language), 250, 640, 20, Palette.Gold, 3.5f);
        canvas.Translate(50, 100);
        GoodsPictures.DrawBox(canvas, moon);
    }
}
