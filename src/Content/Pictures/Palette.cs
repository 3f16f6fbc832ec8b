/*
 * Reads the named colours from templates/colors.xml once, when the class is first used, and hands
 * them out as properties, by element, by rarity or by name. A name that a property needs must be
 * in the file, or the class fails to initialise and no colour can be had; Find answers null
 * instead.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Content.Pictures;

/// <summary>The colours of the style sheet, so that screens and pictures are of a piece.</summary>
internal static class Palette
{
    /// <summary>
    /// Must stay above the properties, because static initialisers run in the order of the text and
    /// theirs read this table. A name that occurs twice or a value that cannot be parsed throws
    /// here.
    /// </summary>
    private static readonly Dictionary<string, SKColor> colors = XDocument.Load(Path.Combine(Sources.Folder, "templates", "colors.xml"))
        .Descendants("color").ToDictionary(color => color.Attribute("name")!.Value, color => SKColor.Parse(color.Attribute("value")!.Value));

    public static SKColor Night { get; } = colors["night"];

    public static SKColor Ink { get; } = colors["ink"];

    public static SKColor Slate { get; } = colors["slate"];

    public static SKColor Steel { get; } = colors["steel"];

    public static SKColor Edge { get; } = colors["edge"];

    public static SKColor Snow { get; } = colors["snow"];

    public static SKColor Mist { get; } = colors["mist"];

    public static SKColor Haze { get; } = colors["haze"];

    public static SKColor Jade { get; } = colors["jade"];

    public static SKColor Gold { get; } = colors["gold"];

    public static SKColor Silver { get; } = colors["silver"];

    public static SKColor Bronze { get; } = colors["bronze"];

    public static SKColor Good { get; } = colors["good"];

    public static SKColor Danger { get; } = colors["danger"];

    /// <summary>A colour by its name in the style sheet.</summary>
    public static SKColor? Find(string name) => colors.TryGetValue(name, out var color) ? color : null;

    /// <summary>
    /// Looks the four elements up at each call, so a missing name shows only when that element is
    /// asked for.
    /// </summary>
    public static SKColor Of(Element element) => element switch
    {
        Element.Light => colors["light"],
        Element.Dark => colors["dark"],
        Element.Fire => colors["fire"],
        Element.Water => colors["water"],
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
