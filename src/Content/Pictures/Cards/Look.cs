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
            Element.Light => (LightSkies, LightBodies),
            Element.Dark => (DarkSkies, DarkBodies),
            Element.Fire => (FireSkies, FireBodies),
            _ => (WaterSkies, WaterBodies),
        };
        var sky = skies[dice.Next(skies.Length)];
        var first = dice.Next(bodies.Length);
        var second = (first + 1 + dice.Next(bodies.Length - 1)) % bodies.Length;
        var eye = Palette.Of(subject.Element);
        return new Look(Parse(sky[0]), Parse(sky[1]), Parse(sky[2]), new Dictionary<char, Ramp>
        {
            ['b'] = RampOf(bodies[first]),
            ['s'] = RampOf(bodies[second]),
            ['f'] = RampOf(Faces[dice.Next(Faces.Length)]),
            ['h'] = new(Parse("#5b4a3f"), Parse("#c9b28c"), Parse("#fff3d6")),
            ['m'] = subject.Rarity >= Rarity.SR ? new(Parse("#5a3a1c"), Parse("#d29a3f"), Parse("#fff0b8")) : new(Parse("#27324a"), Parse("#8496b5"), Parse("#f1f6ff")),
            ['a'] = new(eye.Darker(0.6f), eye, eye.Lighter(0.6f)),
            ['k'] = new(Parse("#0b0d18"), Parse("#2a2e46"), Parse("#595f80")),
            ['e'] = new(eye, eye.Lighter(0.5f), SKColors.White),
        });
    }

    private static readonly string[][] LightSkies = [["#2b3358", "#c97f86", "#ffe2a0"], ["#1d4766", "#69a9c4", "#fff3c9"], ["#38305e", "#a58bc9", "#ffeccb"]];
    private static readonly string[][] DarkSkies = [["#0f0a26", "#3b2470", "#b58cff"], ["#130c22", "#542a6b", "#f09ad9"], ["#0a1028", "#2b2f78", "#9fb0ff"]];
    private static readonly string[][] FireSkies = [["#250a16", "#a02c2c", "#ffb056"], ["#2a1010", "#c4502a", "#ffd27a"], ["#1f0d24", "#8a2548", "#ff8a5c"]];
    private static readonly string[][] WaterSkies = [["#06142e", "#1c5c9c", "#8fe3ff"], ["#08222e", "#1c7f8c", "#b4ffe9"], ["#0c1538", "#3353ad", "#a9ccff"]];

    private static readonly string[][] LightBodies = [["#6b4a3a", "#d9a55a", "#fff1c4"], ["#5a5568", "#d3cbc2", "#ffffff"], ["#3f4a5e", "#8fa9b8", "#f2fbff"], ["#6a2f2a", "#cf7a4a", "#ffdca0"]];
    private static readonly string[][] DarkBodies = [["#170f30", "#5b3f9c", "#c8a8ff"], ["#14131f", "#4a4a66", "#b8b8d9"], ["#260d2c", "#8a3a7a", "#f5a8d8"], ["#0e1a33", "#36588f", "#a8ccff"]];
    private static readonly string[][] FireBodies = [["#3a0d18", "#c2382e", "#ffb27a"], ["#241318", "#6b3b3b", "#e0a08a"], ["#4a1c0c", "#d9772b", "#ffe08a"], ["#2a0f26", "#94305a", "#ff9fa0"]];
    private static readonly string[][] WaterBodies = [["#0a1f4a", "#2f74c4", "#b8ecff"], ["#0b2c38", "#2c9aa0", "#c6fff0"], ["#1c2440", "#6d83b0", "#eaf3ff"], ["#1a1848", "#5660c8", "#c9ccff"]];

    private static readonly string[][] Faces = [["#6b3a34", "#d99a78", "#ffe6cf"], ["#3a1f1c", "#8a5540", "#d9a280"], ["#5a3a4a", "#c99aa6", "#fff0ee"]];

    private static Ramp RampOf(string[] colors) => new(Parse(colors[0]), Parse(colors[1]), Parse(colors[2]));

    private static SKColor Parse(string color) => SKColor.Parse(color);
}
