using System.Globalization;
using Content.Master;
using Content.Pictures;

namespace Content.Sounds.Voices;

/// <summary>How somebody speaks: a line of voices.csv, coloured by their element.</summary>
internal sealed record Voice
{
    private static readonly Lazy<Dictionary<string, Voice>> all = new(() => SourceTable.Rows("voices").ToDictionary(row => row["figure"], Read));

    /// <summary>In hertz.</summary>
    public required float Pitch { get; init; }

    /// <summary>Of head and throat; a human has 1.</summary>
    public required float Size { get; init; }

    /// <summary>Seconds for a syllable.</summary>
    public required float Pace { get; init; }

    /// <summary>Half tones by which the pitch moves.</summary>
    public required float Swing { get; init; }

    public required string Vowels { get; init; }

    /// <summary>What paper does at the start of their syllables; see <see cref="Throat"/>.</summary>
    public required string Folds { get; init; }

    /// <summary>How much weaker each overtone is: below 1 it rattles, above 2 it whistles.</summary>
    public required float Dullness { get; init; }

    /// <summary>From 0 to 1: how deep it flutters.</summary>
    public required float Rough { get; init; }

    /// <summary>How often, in hertz.</summary>
    public required float Flutter { get; init; }

    /// <summary>How much breath is heard.</summary>
    public required float Air { get; init; }

    /// <summary>What they say when they say more than a call. Only its length and its tone are heard.</summary>
    public required string Speech { get; init; }

    /// <summary>How far the pitch swims, in half tones.</summary>
    public float Wave { get; private init; }

    /// <summary>How much it glitters an octave above.</summary>
    public float Gleam { get; private init; }

    /// <summary>How much it crackles.</summary>
    public float Sparks { get; private init; }

    public static Voice Of(string figure, Element element)
    {
        var voice = all.Value.GetValueOrDefault(figure) ?? throw new FormatException($"voices.csv has no line for {figure}.");
        return element switch
        {
            Element.Light => voice with { Pitch = voice.Pitch * 1.07f, Gleam = 0.3f },
            Element.Dark => voice with { Pitch = voice.Pitch * 0.88f, Size = voice.Size * 1.1f, Pace = voice.Pace * 1.12f, Rough = MathF.Min(1, voice.Rough + 0.25f) },
            Element.Fire => voice with { Pace = voice.Pace * 0.88f, Swing = voice.Swing * 1.3f, Dullness = voice.Dullness * 0.85f, Sparks = 0.5f },
            Element.Water or Element.None => voice with { Pitch = voice.Pitch * 0.97f, Dullness = voice.Dullness * 1.2f, Wave = 0.7f },
        };
    }

    private static Voice Read(IReadOnlyDictionary<string, string> row)
    {
        float Number(string column) => float.Parse(row[column], CultureInfo.InvariantCulture);
        return new Voice
        {
            Pitch = Number("pitch"),
            Size = Number("size"),
            Pace = Number("pace"),
            Swing = Number("swing"),
            Vowels = row["vowels"],
            Folds = row["folds"],
            Dullness = Number("dullness"),
            Rough = Number("rough"),
            Flutter = Number("flutter"),
            Air = Number("air"),
            Speech = row["speech"],
        };
    }
}
