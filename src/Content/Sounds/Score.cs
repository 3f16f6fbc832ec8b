using System.Globalization;

namespace Content.Sounds;

/// <summary>
/// A piece of music as a file writes it. Notes are steps of the key's scale, an eighth each: "3" sounds, "-" holds it on, "." rests;
/// ' and , after a step put it an octave up or down, + raises it by a half tone.
/// <code>
/// like OTHER                     takes over what the other piece says and this one does not
/// tempo 84   key D major   beats 4
/// lead Flute   pattern Harp 1 3 5 8 5 3 5 3   bass 1 - - - 5 - - -   drums k . h . s . h .
/// A chords 1 5/7 6 4             a section's chords, a bar each; after the slash another bass note, M for a major one
/// A melody 3 - 4 5 - - 3 - …
/// play A pad pattern lead        the sections in their order, with the players that take part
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

    public string Lead => lines["lead"][0];

    public string PatternInstrument => lines["pattern"][0];

    public string[] Pattern => lines["pattern"][1..];

    public string[] Bass => lines["bass"];

    public string[] Drums => lines["drums"];

    public IReadOnlyList<(string Section, string[] Players)> Form { get; private set; } = [];

    /// <summary>Between the F sharp below the middle C and the F above it.</summary>
    private int Tonic => 54 + (Array.IndexOf(notes, lines["key"][0]) + 6) % 12;

    private int[] Scale => lines["key"][1] == "major" ? [0, 2, 4, 5, 7, 9, 11] : [0, 2, 3, 5, 7, 8, 10];

    public static Score Read(string name, string folder = "music")
    {
        var score = new Score(folder);
        score.Add(name);
        return score;
    }

    public string[] MelodyOf(string section) => lines[section + " melody"];

    public IReadOnlyList<Chord> ChordsOf(string section) => [.. lines[section + " chords"].Select(ReadChord)];

    /// <summary>The pitch of a step, in half tones.</summary>
    public int PitchOf(string step)
    {
        var marks = step.TrimStart('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        var number = int.Parse(step[..^marks.Length], CultureInfo.InvariantCulture) - 1;
        return Tonic + Scale[number % 7] + number / 7 * 12 + marks.Sum(mark => mark switch { '\'' => 12, ',' => -12, '+' => 1, _ => 0 });
    }

    private Chord ReadChord(string text)
    {
        var (name, bass) = text.Split('/') is [var upper, var lower] ? (upper, lower) : (text, text);
        var isMajor = name.EndsWith('M');
        var root = int.Parse(name.TrimEnd('M'), CultureInfo.InvariantCulture);
        int[] tones = [.. new[] { root, root + 2, root + 4 }.Select(step => PitchOf(step.ToString(CultureInfo.InvariantCulture)))];
        if (isMajor)
            tones[1] = tones[0] + 4;
        return new Chord(tones, PitchOf(bass.TrimEnd('M')));
    }

    private void Add(string name)
    {
        var form = new List<(string, string[])>();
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
                    form.Add((section, players));
                    break;
                case [var section, "chords" or "melody", ..]:
                    lines[$"{section} {words[1]}"] = words[2..];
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

/// <param name="Tones">Root, third and fifth.</param>
/// <param name="Bass">The lowest note.</param>
internal sealed record Chord(int[] Tones, int Bass);
