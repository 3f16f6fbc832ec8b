using Content.Pictures.Cards;
using Content.Pictures.Items;
using SkiaSharp;

namespace Content.Pictures.Rewards;

/// <summary>The treasure boxes, each lacquered in the colour of its name.</summary>
internal static class Chests
{
    /// <summary>A chest fills half of the screen when it opens.</summary>
    private const int PartSize = 512;

    private static readonly Chest[] all =
    [
        new("1009101", Element.Fire, Rarity.N, "#e0482e"),
        new("1009102", Element.Water, Rarity.N, "#3558c8"),
        new("1009103", Element.Dark, Rarity.SR, "#5b3a9e"),
        new("1009104", Element.Light, Rarity.SR, "#f5c542"),
    ];

    /// <summary>The parts of the card's field that a chest takes up, closed and with its lid open. All parts share the second, so that they fit onto each other.</summary>
    private static readonly SKRect closedField = new(68, 180, 432, 544), openField = new(42, 130, 458, 546);

    public static IEnumerable<NamedPicture> Icons => all.Select(chest => chest.Picture("", "items/treasure", ItemPictures.Size, closedField));

    public static IEnumerable<NamedPicture> Parts => all.SelectMany(chest => new[]
    {
        chest.Picture("_Chest1", "items/treasure", PartSize, openField),
        chest.Picture("_Lid1", "items/lid", PartSize, openField),
        chest.Picture("_Openafterchest1", "items/open_chest", PartSize, openField),
    });

    /// <param name="Name">The number of its art.</param>
    /// <param name="Element">Colours the jewels in it.</param>
    /// <param name="Rarity">Makes its fittings silver or gold.</param>
    /// <param name="Lacquer">Colours its body.</param>
    private sealed record Chest(string Name, Element Element, Rarity Rarity, string Lacquer)
    {
        public NamedPicture Picture(string part, string figure, int size, SKRect field) => NamedPicture.Exact(Name + part, size, size, canvas =>
        {
            var lacquer = SKColor.Parse(Lacquer);
            var materials = Look.Choose(new Subject(1, figure, Element, Rarity), new Random(1)).Materials.ToDictionary();
            materials['s'] = new Ramp(lacquer.Darker(0.65f), lacquer, lacquer.Lighter(0.6f));
            canvas.Scale(size / field.Width);
            canvas.Translate(-field.Left, -field.Top);
            Figure.Read(figure).Draw(canvas, materials);
        });
    }
}
