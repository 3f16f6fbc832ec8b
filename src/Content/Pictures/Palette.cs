using System.Xml.Linq;
using SkiaSharp;

namespace Content.Pictures;

/// <summary>The colours of the style sheet, so that screens and pictures are of a piece.</summary>
internal static class Palette
{
    private static readonly Dictionary<string, SKColor> Colors = XDocument.Load(Path.Combine(Sources.Folder, "templates", "colors.xml"))
        .Descendants("color").ToDictionary(color => color.Attribute("name")!.Value, color => SKColor.Parse(color.Attribute("value")!.Value));

    public static SKColor Night { get; } = Colors["night"];

    public static SKColor Ink { get; } = Colors["ink"];

    public static SKColor Slate { get; } = Colors["slate"];

    public static SKColor Steel { get; } = Colors["steel"];

    public static SKColor Edge { get; } = Colors["edge"];

    public static SKColor Snow { get; } = Colors["snow"];

    public static SKColor Mist { get; } = Colors["mist"];

    public static SKColor Haze { get; } = Colors["haze"];

    public static SKColor Jade { get; } = Colors["jade"];

    public static SKColor Gold { get; } = Colors["gold"];

    public static SKColor Silver { get; } = Colors["silver"];

    public static SKColor Bronze { get; } = Colors["bronze"];

    public static SKColor Good { get; } = Colors["good"];

    public static SKColor Danger { get; } = Colors["danger"];

    /// <summary>A colour by its name in the style sheet.</summary>
    public static SKColor? Find(string name) => Colors.TryGetValue(name, out var color) ? color : null;

    public static SKColor Of(Element element) => element switch
    {
        Element.Light => Colors["light"],
        Element.Dark => Colors["dark"],
        Element.Fire => Colors["fire"],
        Element.Water => Colors["water"],
        Element.None => Mist,
    };

    /// <summary>What marks a rarity on frames, names and gems.</summary>
    public static SKColor Of(Rarity rarity) => rarity switch
    {
        Rarity.N => Haze,
        Rarity.HN => Bronze,
        Rarity.R => Silver,
        Rarity.None or Rarity.SR or Rarity.LR or Rarity.EX => Gold,
    };
}
