using Content.Building;
using Content.Pictures.Cards;
using Content.Pictures.Interface;
using Content.Pictures.Items;
using Content.Pictures.Places;
using Engine;
using SkiaSharp;

namespace Content.Pictures;

/// <summary>All pictures and the bundles that they are in.</summary>
internal static class PictureSteps
{
    /// <summary>What every picture is made from: the recipes, the palette, the signs and the figures.</summary>
    private static readonly string[] sources = ["Pictures", "templates/colors.xml", "icons.txt", "figures"];

    private static readonly Rarity[] rarities = [Rarity.N, Rarity.HN, Rarity.R, Rarity.SR, Rarity.LR];

    /// <summary>Who meets in each chapter of the story, and on the banners.</summary>
    private static readonly string[][] chapters =
    [
        ["fox", "queen", "knight"], ["raven", "mage", "wolf"], ["ronin", "dragon", "demon"], ["captain", "kraken", "shark"], ["angel", "phoenix", "owl"], ["golem", "stag", "treant"],
    ];

    public static IEnumerable<Step> All =>
    [
        new("cards", [.. sources, "Master", "tables/cards.csv"], CardPictures.MakeCards),
        new("shields", [.. sources, "Master", "tables/shields.csv"], CardPictures.MakeShields),
        new("interface", sources, output => output.WriteBundle("tex_interface_atlas", InterfaceAtlas.Bundle())),
        Pictures("card_accessory", Accessories),
        Pictures("tex_frames", AllFrames),
        Pictures("tex_places", () =>
        [
            .. Backgrounds.All.Select(place => (place.Key, Photo(Backgrounds.Width, Backgrounds.Height, place.Value))),
            ("logo", Exact(Logo.Width, Logo.Height, Logo.Draw)),
            ("logo/star", Exact(320, 320, canvas => Logo.DrawLeaves(canvas, 160, 160, 156))),
            ("logo/rays", Exact(700, 700, canvas => Logo.DrawRays(canvas, 350, 350, 350, 0, 0.5f))),
        ]),
        Pictures("tex_menu", () => Backgrounds.Menu.Select(layer => (layer.Key, layer.Key == "menu/sky" ? Photo(Backgrounds.Width, Backgrounds.Height, layer.Value) : Exact(Backgrounds.Width, Backgrounds.Height, layer.Value)))
            .Append(("menu/crane", Exact(Crane.Width, Crane.Height, Crane.DrawBody))).Append(("menu/wing", Exact(Crane.Width, Crane.Height, Crane.DrawWing)))),
        Pictures("tex_home", () =>
        [
            ("home/guardian", Exact(HomePictures.GuardianWidth, HomePictures.GuardianHeight, HomePictures.DrawGuardian)),
            Way("home/versus", 51, Element.Fire, "dragon"),
            Way("home/solo", 52, Element.Water, "tome"),
        ]),
        Pictures("tex_itemicons", () => ItemPictures.Rewards.Select(reward => Thing(reward.Key, reward.Value.Figure, reward.Value.Element))),
        Pictures("tex_treasureicon", () => ItemPictures.Boxes.Select(box => Thing(box.Key, "items/treasure", box.Value))),
        Pictures("tex_treasureeffect", () => ItemPictures.Boxes.SelectMany(box => new[]
        {
            Thing(box.Key + "_Chest1", "items/treasure", box.Value, ItemPictures.ChestField),
            Thing(box.Key + "_Lid1", "items/lid", box.Value, ItemPictures.ChestField),
            Thing(box.Key + "_Openafterchest1", "items/open_chest", box.Value, ItemPictures.ChestField),
        })),
        Pictures("tex_shop", ShopPictures),
        Pictures("tex_story", () => chapters.Select((figures, i) => Banner($"{1000 + i}", i, figures))),
        Pictures("tex_expansionimages", () => new[] { ("001", "tower"), ("002", "windmill"), ("003", "gate"), ("10000501", "tower") }
            .Select((mark, i) => Thing(mark.Item1, mark.Item2, (Element)(i % 4)))),
        Pictures("tex_checkruneimages", () => new[] { "potion", "hourglass", "key", "eye", "chalice", "lantern", "tome", "crystal", "sword", "rose", "vortex", "snowflake", "bolt" }
            .Select((figure, i) => Thing($"{i}", figure, (Element)(i % 4)))),
        new("icon", sources, output => output.Write("icon.png", PictureFile.Png(128, 128, canvas => Logo.DrawLeaves(canvas, 64, 64, 62)))),
        new("banners", sources, output => chapters.Index().AsParallel().ForAll(chapter =>
            output.Write($"pictures/banner/shop/shop_banner_id_{chapter.Index + 1}.png", PictureFile.Png(Banners.Width, Banners.Height, canvas => DrawBanner(canvas, chapter.Index + 20, chapter.Item))))),
        new("news", sources, output => HomePictures.News.AsParallel().ForAll(banner =>
            output.Write($"pictures/banner/home/{banner.Key}.webp", PictureFile.Photo(HomePictures.NewsWidth, HomePictures.NewsHeight, banner.Value)))),
        Pictures("tex_packtickets", () => Enumerable.Range(100, 4).Select(id => Thing($"{id}", "items/ticket", (Element)(id % 4)))),
    ];

    /// <summary>A step that makes a bundle of pictures, each a texture and a sprite.</summary>
    private static Step Pictures(string bundle, Func<IEnumerable<(string Name, Func<byte[]> Draw)>> pictures) => new(bundle, sources, output =>
    {
        var assets = new BundleWriter();
        foreach (var (name, file) in pictures().AsParallel().AsOrdered().Select(picture => (picture.Name, picture.Draw())))
            assets.AddPicture(name, file);
        output.WriteBundle(bundle, assets);
    });

    private static Func<byte[]> Photo(int width, int height, Action<SKCanvas> draw) => () => PictureFile.Photo(width, height, draw);

    private static Func<byte[]> Exact(int width, int height, Action<SKCanvas> draw) => () => PictureFile.Exact(width, height, draw);

    private static (string, Func<byte[]>) Way(string name, int seed, Element element, params string[] figures) =>
        (name, Exact(HomePictures.WayWidth, HomePictures.WayHeight, canvas => HomePictures.DrawWay(canvas, seed, element, figures)));

    private static (string, Func<byte[]>) Banner(string name, int number, string[] figures) =>
        (name, Photo(Banners.Width, Banners.Height, canvas => DrawBanner(canvas, number, figures)));

    private static void DrawBanner(SKCanvas canvas, int number, string[] figures) => Banners.Draw(canvas, number, (Element)(number % 4), figures);

    /// <summary>Packs, decks and goods, by the names that the shop's catalogue uses.</summary>
    private static IEnumerable<(string, Func<byte[]>)> ShopPictures() =>
    [
        Thing("Basic", "items/pack", Element.Light),
        .. Enumerable.Range(0, 4).Select(i => Thing($"Pack_{i + 1}", "items/pack", (Element)i)),
        .. Enumerable.Range(0, 4).Select(i => Thing($"Deck_{i + 1}", "items/card_back", (Element)i)),
        Thing("UI_Shop_Icon_Key", "key", Element.Water),
        .. Enumerable.Range(100, 4).Select(id => Thing($"Commons_Icon_Item_Ticket_{id}", "items/ticket", (Element)(id % 4))),
    ];

    private static (string, Func<byte[]>) Thing(string name, string figure, Element element, SKRect? field = null) =>
        (name, Exact(ItemPictures.Size, ItemPictures.Size, canvas => ItemPictures.Draw(canvas, figure, element, field)));

    private static IEnumerable<(string, Func<byte[]>)> Accessories() =>
    [
        .. new[] { ("Yellow", Element.Light), ("Purple", Element.Dark), ("Red", Element.Fire), ("Blue", Element.Water) }
            .Select(mark => ("Attribute_" + mark.Item1, Exact(128, 128, canvas => Emblems.DrawElement(canvas, mark.Item2, 64, 64, 62)))),
        .. rarities.Select(rarity => Frame("Card_Flame2_" + rarity, Element.None, rarity)),
    ];

    /// <summary>"frame/Fire_SR" for units, "frame/Fire" for spells, "frame/SR" for shields.</summary>
    private static IEnumerable<(string, Func<byte[]>)> AllFrames()
    {
        foreach (var element in Enum.GetValues<Element>())
        {
            foreach (var rarity in rarities)
                yield return Frame(element == Element.None ? $"frame/{rarity}" : $"frame/{element}_{rarity}", element, rarity);
            if (element != Element.None)
                yield return Frame($"frame/{element}", element, Rarity.R, isSpell: true);
        }
    }

    private static (string, Func<byte[]>) Frame(string name, Element element, Rarity rarity, bool isSpell = false) =>
        (name, () => CardPictures.OnCard(PictureFile.Exact, canvas => Frames.Draw(canvas, element, rarity, isSpell)));
}
