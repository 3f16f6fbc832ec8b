using System.Globalization;

namespace Content.Sounds;

/// <summary>
/// A piece of music as a file writes it. Notes are steps of the key's scale, an eighth each: "3" sounds, "-" holds it on, "." rests;
/// ' and , after a step put it an octave up or down, + and b half a tone.
/// <code>
/// like OTHER                     takes over what the other piece says and this one does not
/// tempo 84   key D major   beats 4
/// lead Flute   pattern Harp 1 3 5 8 5 3 5 3   bass 1 - - - 5 - - -
/// drums k h sh hh                strokes of <see cref="Drums"/>; several letters sound together, a repeated one shares the eighth
/// fill ss tt t l                 how every eighth bar ends in their place
/// A chords 1 5/7 6 4M            a section's chords, a bar each; after the slash another bass note; M, m and s make them major, minor or
///                                suspended, 7 adds the seventh, and b puts the root half a tone down
/// A melody 3 - 4 5 - - 3 - …
/// A counter …                    a second tune
/// A drums …                      any line can have another one for a section
/// play A pad pattern lead        the sections in their order, with the players that take part
/// play A+2 loud lead             the same, two half tones up, and "loud" or "soft"
/// </code>
/// </summary>
internal sealed class Score
{
    private static readonly string[] notes = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    private readonly string folder;
    private readonly Dictionary<string, string[]> lines = [];

    private Score(string folder) => this.folder = folder;

    public double Tempo => double.Parse(lines["tempo"][0], CultureInfo.InvariantCulture);

    public int EighthsPerBar => int.Parse(lines["beats"][0], CultureInfo.InvariantCulture) * 2;

    public IReadOnlyList<Part> Form { get; private set; } = [];

    /// <summary>Between the F sharp below the middle C and the F above it.</summary>
    private int Tonic => 54 + (Array.IndexOf(notes, lines["key"][0]) + 6) % 12;

    private int[] Scale => lines["key"][1] switch
    {
        "major" => [0, 2, 4, 5, 7, 9, 11],
        "minor" => [0, 2, 3, 5, 7, 8, 10],
        "dorian" => [0, 2, 3, 5, 7, 9, 10],
        var other => throw new FormatException($"There is no key of {other}."),
    };

    public static Score Read(string name, string folder = "music")
    {
        var score = new Score(folder);
        score.Add(name);
        return score;
    }

    /// <summary>The words of a line, the section's own where it has one; none where there is no such line.</summary>
    public string[] Line(string section, string name) => lines.GetValueOrDefault($"{section} {name}") ?? lines.GetValueOrDefault(name) ?? [];

    public IReadOnlyList<Chord> ChordsOf(string section) => [.. Line(section, "chords").Select(ReadChord)];

    /// <summary>The pitches of all notes in the lines of a name.</summary>
    public IEnumerable<int> PitchesOf(string name) =>
        lines.Where(line => line.Key.EndsWith(" " + name, StringComparison.Ordinal)).SelectMany(line => line.Value).Where(step => step is not "-" and not ".").Select(PitchOf);

    /// <summary>The pitch of a step, in half tones.</summary>
    public int PitchOf(string step)
    {
        var number = step[0] - '1';
        return Tonic + Scale[number % 7] + number / 7 * 12 + step.Skip(1).Sum(mark => mark switch { '\'' => 12, ',' => -12, '+' => 1, 'b' => -1, _ => 0 });
    }

    private Chord ReadChord(string text)
    {
        var (name, bass) = text.Split('/') is [var upper, var lower] ? (upper, lower) : (text, text[..1] + (text.Contains('b', StringComparison.Ordinal) ? "b" : ""));
        int Tone(int steps) => PitchOf($"{(char)(name[0] + steps)}");
        var root = Tone(0);
        var (third, fifth, seventh) = (Tone(2) - root, Tone(4) - root, Tone(6) - root);
        foreach (var mark in name.Skip(1))
        {
            (root, third, fifth) = mark switch
            {
                'b' => (root - 1, third, fifth),
                'M' => (root, 4, 7),
                'm' => (root, 3, 7),
                's' => (root, 5, 7),
                '7' => (root, third, fifth),
                _ => throw new FormatException($"The chord {text} makes no sense."),
            };
        }

        int[] tones = [root, root + third, root + fifth];
        return new Chord(name.Contains('7', StringComparison.Ordinal) ? [.. tones, root + seventh] : tones, PitchOf(bass));
    }

    private void Add(string name)
    {
        var form = new List<Part>();
        foreach (var line in File.ReadLines(Path.Combine(Sources.Folder, folder, name + ".txt")))
        {
            var words = line.Replace("|", "", StringComparison.Ordinal).Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words)
            {
                case [] or ["#", ..]:
                    break;
                case ["like", var other]:
                    Add(other);
                    break;
                case ["play", var section, .. var players]:
                    var force = players[0] switch { "soft" => 0.65f, "loud" => 1.2f, _ => 1 };
                    form.Add(new Part(section[..1], section.Length > 1 ? int.Parse(section[1..], CultureInfo.InvariantCulture) : 0, force, force == 1 ? players : players[1..]));
                    break;
                case [{ Length: 1 } section, var kind, ..]:
                    lines[$"{section} {kind}"] = words[2..];
                    break;
                default:
                    lines[words[0]] = words[1..];
                    break;
            }
        }

        if (form.Count > 0)
            Form = form;
    }
}

/// <param name="Section">Its letter.</param>
/// <param name="Shift">By how many half tones it is played higher.</param>
/// <param name="Force">How loud it is played.</param>
/// <param name="Players">Who takes part.</param>
internal sealed record Part(string Section, int Shift, float Force, string[] Players);

/// <param name="Tones">Root, third, fifth, and a seventh where there is one.</param>
/// <param name="Bass">The lowest note.</param>
internal sealed record Chord(int[] Tones, int Bass);
