/*
 * Chooses the colours of a card: three for its scene and a ramp for each material letter that
 * figure files use. The element decides which palettes are open, the dice pick among them, and
 * rarity changes the metal alone. CardArt seeds the dice with the subject's Id, so separate
 * drawings of one subject get the same colours. Scenery and halo take the scene's colours,
 * Figure.Draw looks up Materials.
 */
using SkiaSharp;

namespace Content.Pictures.Cards;

/// <summary>The colours of one card.</summary>
internal sealed record Look(SKColor Deep, SKColor Sky, SKColor Glow, IReadOnlyDictionary<char, Ramp> Materials)
{
    public static Look Choose(Subject subject, Random dice)
    {
        // Sky: deep, middle, glow. Bodies: dark, middle, light; they stand out from the sky by hue or by light.
        var (skies, bodies) = subject.Element switch
        {
            Element.Light => (lightSkies, lightBodies),
            Element.Dark => (darkSkies, darkBodies),
            Element.Fire => (fireSkies, fireBodies),
            Element.Water or Element.None => (waterSkies, waterBodies),
        };
        // The dice are thrown in a fixed order: sky, two bodies, face. CardArt then passes the
        // same dice to Scenery, so one throw more or less here also changes what the scenery draws
        // from them.
        var sky = skies[dice.Next(skies.Length)];
        var first = dice.Next(bodies.Length);
        // Steps on from the first body by 1 to 3 of the four, never by 4, so the second always
        // differs: from 3, a step of 2 gives (3 + 2) % 4 = 1.
        var second = (first + 1 + dice.Next(bodies.Length - 1)) % bodies.Length;
        var eye = Palette.Of(subject.Element);
        // The keys have to cover the letters in the figure files, since Figure looks them up
        // without a fallback. 'a' and 'l' have equal ramps, but Figure paints 'l' as fading light;
        // 'e' gets a glow on top.
        return new Look(Parse(sky[0]), Parse(sky[1]), Parse(sky[2]), new Dictionary<char, Ramp>
        {
            ['b'] = RampOf(bodies[first]),
            ['s'] = RampOf(bodies[second]),
            ['f'] = RampOf(faces[dice.Next(faces.Length)]),
            ['h'] = new(Parse("#5b4a3f"), Parse("#c9b28c"), Parse("#fff3d6")),
            ['m'] = subject.Rarity >= Rarity.SR ? new(Parse("#5a3a1c"), Parse("#d29a3f"), Parse("#fff0b8")) : new(Parse("#27324a"), Parse("#8496b5"), Parse("#f1f6ff")),
            ['a'] = new(eye.Darker(0.6f), eye, eye.Lighter(0.6f)),
            ['l'] = new(eye.Darker(0.6f), eye, eye.Lighter(0.6f)),
            ['k'] = new(Parse("#0b0d18"), Parse("#2a2e46"), Parse("#595f80")),
            ['e'] = new(eye, eye.Lighter(0.5f), SKColors.White),
        });
    }

    /// <summary>
    /// Rows can be added freely, but a new length changes what the same Id picks, and so the look
    /// of existing cards.
    /// </summary>
    private static readonly string[][] lightSkies = [["#2b3358", "#c97f86", "#ffe2a0"], ["#1d4766", "#69a9c4", "#fff3c9"], ["#38305e", "#a58bc9", "#ffeccb"]];
    private static readonly string[][] darkSkies = [["#0a061c", "#261652", "#9a70f0"], ["#0d0718", "#38194c", "#d97cc4"], ["#060a1e", "#1a1d58", "#8294f5"]];
    private static readonly string[][] fireSkies = [["#1a060e", "#641820", "#ff9a40"], ["#1c0a0a", "#7a2a18", "#ffbe5c"], ["#160819", "#561532", "#ff7448"]];
    private static readonly string[][] waterSkies = [["#041026", "#123f78", "#70d2fa"], ["#051a25", "#115866", "#8ff0d8"], ["#080f2c", "#213888", "#8fb8ff"]];

    private static readonly string[][] lightBodies = [["#6b4a3a", "#d9a55a", "#fff1c4"], ["#5a5568", "#d3cbc2", "#ffffff"], ["#3f4a5e", "#8fa9b8", "#f2fbff"], ["#6a2f2a", "#cf7a4a", "#ffdca0"]];
    private static readonly string[][] darkBodies = [["#2a1a58", "#9a78e0", "#f0e4ff"], ["#25243a", "#8f8fb0", "#f2f2ff"], ["#451548", "#cf68b4", "#ffdcf2"], ["#17305c", "#6c9ad8", "#dff0ff"]];
    private static readonly string[][] fireBodies = [["#5c1018", "#f25a3c", "#ffdcb0"], ["#3a2226", "#b08a7c", "#fff0e0"], ["#66280c", "#f7a036", "#fff4bc"], ["#4c1436", "#e86484", "#ffdcd8"]];
    private static readonly string[][] waterBodies = [["#0e2c66", "#54a4ee", "#dcf6ff"], ["#0e3c4a", "#48c4c0", "#e0fff6"], ["#263054", "#9db2d8", "#f8fbff"], ["#262368", "#8890f0", "#e6e8ff"]];

    /// <summary>
    /// Not tied to an element: any card may get any of these.
    /// </summary>
    private static readonly string[][] faces = [["#6b3a34", "#d99a78", "#ffe6cf"], ["#3a1f1c", "#8a5540", "#d9a280"], ["#5a3a4a", "#c99aa6", "#fff0ee"]];

    /// <summary>
    /// Expects three colours, from dark to light; a shorter row throws.
    /// </summary>
    private static Ramp RampOf(string[] colors) => new(Parse(colors[0]), Parse(colors[1]), Parse(colors[2]));

    private static SKColor Parse(string color) => SKColor.Parse(color);
}
