using Content.Pictures;

namespace Content.Sounds.Voices;

/// <summary>
/// The tongue of the paper people. It has no words: a call is a few syllables that rise and fall with what they mean, and each creature
/// has its own.
/// </summary>
internal static class Tongue
{
    /// <summary>What a card can say without words of its own. Heights are parts of a voice's swing, and lengths of its pace.</summary>
    private static readonly Dictionary<string, Part[]> calls = new()
    {
        ["attack"] = [new(1, -0.4f, 1, 1)],
        ["break"] = [new(-0.3f, 0.3f, 0.7, 0.8f), new(1, -0.6f, 1.5, 1)],
        ["move"] = [new(-0.2f, -0.5f, 0.7, 0.7f)],
        ["skill"] = [new(-0.4f, 0, 0.6, 0.7f), new(0.1f, 0.5f, 0.6, 0.8f), new(0.6f, 1.1f, 1.1, 1)],
        ["name"] = [new(0.7f, 0.2f, 0.7, 0.9f), new(-0.5f, -0.2f, 0.6, 0.7f), new(0.2f, 0.6f, 1.2, 1)],
        ["close"] = [new(0.3f, -0.3f, 0.9, 0.9f), new(-0.5f, -1.4f, 1.6, 0.6f)],
    };

    public static IEnumerable<string> Calls => calls.Keys;

    public static SoundBuffer Call(string figure, Element element, string call) => Speak(figure, element, call, 0.45, calls[call], Loudness.Notice);

    /// <summary>Says something as long as a written line, with its pauses, and asks or cries where that does.</summary>
    public static SoundBuffer Say(string figure, Element element, string line, Loudness loudness)
    {
        const int LettersPerSyllable = 3;
        var parts = new List<Part>();
        var letters = 0;
        foreach (var letter in line)
        {
            if (!char.IsLetterOrDigit(letter))
            {
                if (letters > 0)
                    parts[^1] = parts[^1] with { Rest = 0.7 };
                letters = 0;
            }
            else if (letters++ % LettersPerSyllable == 0)
            {
                parts.Add(new(parts.Count % 2 == 0 ? 0.3f : -0.3f, parts.Count % 3 == 0 ? 0.4f : -0.2f, 0.8, 0.8f));
            }
        }

        // Who says nothing breathes.
        if (parts.Count == 0)
            parts.Add(new(-0.2f, -0.8f, 1, 0.5f));
        return Speak(figure, element, line, 1.2, End(parts, line[^1]), loudness);
    }

    /// <summary>Says something by its melody, which ends as a written line with that mark would.</summary>
    /// <param name="figure">Who speaks.</param>
    /// <param name="element">What colours their voice.</param>
    /// <param name="melody">The height of each syllable, from 1 to 5, and a gap for a pause.</param>
    /// <param name="mark">The mark at its end.</param>
    /// <param name="loudness">How loud it is.</param>
    public static SoundBuffer Sing(string figure, Element element, string melody, char mark, Loudness loudness)
    {
        const double SlowestSyllable = 0.25;
        var parts = new List<Part>();
        foreach (var step in melody)
        {
            if (step == ' ')
                parts[^1] = parts[^1] with { Rest = 0.7 };
            else
                parts.Add(new((step - '3') * 0.5f, (step - '3') * 0.4f, 0.8, 0.8f));
        }

        return Speak(figure, element, melody + mark, SlowestSyllable * melody.Length, End(parts, mark), loudness);
    }

    /// <summary>Lets the last syllable tell what the mark says: a question rises.</summary>
    private static Part[] End(List<Part> parts, char mark)
    {
        var last = parts[^1];
        return [.. parts.SkipLast(1), mark switch
        {
            '？' => last with { To = last.From + 1.1f, Length = 1.3, Rest = 0 },
            '！' => last with { From = last.From + 0.8f, To = last.From - 0.6f, Length = 1.3, Force = 1, Rest = 0 },
            _ => last with { To = last.From - 0.6f, Length = 1.4, Rest = 0 },
        }];
    }

    private static SoundBuffer Speak(string figure, Element element, string meaning, double longest, Part[] parts, Loudness loudness)
    {
        // Whoever speaks fast chatters: one syllable alone would be a click.
        const double ShortestSyllable = 0.125;
        var voice = Voice.Of(figure, element);
        var chatter = (int)Math.Ceiling(ShortestSyllable / voice.Pace);
        var pace = Math.Min(voice.Pace, longest / chatter / parts.Sum(part => part.Length + part.Rest));
        var dice = new Random((figure + meaning).Aggregate(7, (sum, letter) => unchecked(sum * 31 + letter)));
        var sound = new SoundBuffer(longest + 2);
        var time = 0.0;
        foreach (var part in parts.SelectMany(part => Enumerable.Repeat(part, chatter)))
        {
            var syllable = new Syllable(Choose(voice.Folds), Choose(voice.Vowels), part.From * voice.Swing, part.To * voice.Swing, part.Length * pace, part.Force);
            time = Throat.Say(sound, voice, syllable, time, dice) + part.Rest * pace;
        }

        return Effects.Finish(sound.Cut(time), 0, loudness);

        char Choose(string letters) => letters[dice.Next(letters.Length)];
    }

    private sealed record Part(float From, float To, double Length, float Force, double Rest = 0);
}
