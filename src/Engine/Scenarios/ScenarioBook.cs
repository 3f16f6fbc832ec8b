using static Engine.ScenarioCommand;

namespace Engine;

/// <summary>
/// Scenarios and their roles, read from plain text. A scenario's key is "*sheet*label".
/// <code>
/// # a comment
/// @languages ja en               the order in which all texts are written
/// @role hero | 勇者 | Hero         its figure is the file Texture/Character/hero
/// @role fox heard | 狐 | Fox      this one has a voice too: Sound/Voice/fox_says1a, fox_asks1a and fox_calls1a; 2 and 3 are for longer pages,
///                                and with b and c each is said in another way
/// @sheet Prologue                where the following scenarios belong
/// * Morning                      begins the scenario of this label
/// @background field              Texture/Background/field, or "off"
/// @show hero left                left, center or right; "@hide hero" or "@hide all"
/// @music march                   Sound/Music/march, or "off"; likewise @ambience and @sound
/// @window top                    where the words stand: top, middle or bottom
/// @hold                          the next page stays, and lets touches through, until the game ends the scenario
/// @shake    @pause
/// hero | やあ、{name}。 | Hello, {name}.     a page; "\n" ends a line, and without a role the narrator speaks
/// </code>
/// </summary>
public sealed class ScenarioBook
{
    private const string Off = "off";

    private const string WaysToSay = "abc";

    /// <summary>From so many letters on a page is spoken as a longer one, and from twice as many as the longest.</summary>
    private const int ShortPage = 13;

    private readonly Dictionary<string, ScenarioRole> roles = [];
    private readonly Dictionary<string, IReadOnlyList<ScenarioCommand>> scenarios = [];

    /// <summary>How many pages of each length a voice has spoken. It takes the ways in turn, so that no page sounds like the one before.</summary>
    private readonly Dictionary<(string Voice, int Length), int> spoken = [];

    private string[] languages = [];
    private string? sheet;
    private List<ScenarioCommand>? open;

    /// <summary>By their keys.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<ScenarioCommand>> Scenarios => scenarios;

    public static string KeyOf(string sheet, string label) => $"*{sheet}*{label}";

    /// <summary>Adds what a text holds. It may use the languages and roles of those before it.</summary>
    /// <returns>The lines that make no sense, counted from 1; they are left out.</returns>
    public List<(int Line, string Message)> Read(string text)
    {
        (sheet, open) = (null, null);
        var mistakes = new List<(int, string)>();
        foreach (var (index, line) in text.Split('\n', StringSplitOptions.TrimEntries).Index())
        {
            try
            {
                if (line.Length > 0 && line[0] != '#')
                    ReadLine(line.Split('|', StringSplitOptions.TrimEntries));
            }
            catch (FormatException mistake)
            {
                mistakes.Add((index + 1, mistake.Message));
            }
        }

        return mistakes;
    }

    private static ScenarioFileInfo? FileIn(string folder, string name, ScenarioFileType type) => name == Off ? null : new($"{type}/{folder}/{name}", type);

    private static T Choose<T>(string word)
        where T : struct, Enum
        => char.IsLetter(word[0]) && Enum.TryParse<T>(word, true, out var value)
            ? value
            : throw new FormatException($"\"{word}\" is none of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}.");

    private void ReadLine(string[] parts)
    {
        var words = parts[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (words)
        {
            case ["@languages", _, ..]:
                languages = words[1..];
                break;
            case ["@role", var name, .. var marks] when marks is [] or ["heard"]:
                if (!roles.TryAdd(name, new ScenarioRole(new($"Texture/Character/{name}", ScenarioFileType.Texture), TextOf(parts[1..]), marks.Length > 0 ? name : null)))
                    throw new FormatException($"There is a role \"{name}\" already.");
                break;
            case ["@sheet", var name]:
                (sheet, open) = (name, null);
                break;
            case ["*", var label]:
                var key = KeyOf(sheet ?? throw new FormatException("A scenario needs a @sheet before it."), label);
                if (!scenarios.TryAdd(key, open = []))
                    throw new FormatException($"There is a scenario {key} already.");
                break;
            default:
                (open ?? throw new FormatException("This line belongs to no scenario.")).Add(parts.Length > 1 ? PageOf(parts) : CommandOf(words));
                break;
        }
    }

    private Speech PageOf(string[] parts)
    {
        var speaker = parts[0].Length > 0 ? RoleOf(parts[0]) : null;
        return new Speech(speaker, TextOf(parts[1..])) { File = speaker?.Figure, Voice = speaker?.Voice is { } voice ? FileIn("Voice", LineOf(voice, parts[1]), ScenarioFileType.Sound) : null };
    }

    /// <summary>How words are spoken: as their last sentence ends, and about as long as they are.</summary>
    private string LineOf(string voice, string words)
    {
        var tone = words.LastOrDefault(letter => "?？!！.。".Contains(letter, StringComparison.Ordinal)) switch
        {
            '?' or '？' => "asks",
            '!' or '！' => "calls",
            _ => "says",
        };
        var length = 1 + Math.Min(2, CountLetters(words) / ShortPage);
        var before = spoken.GetValueOrDefault((voice, length));
        spoken[(voice, length)] = before + 1;
        return $"{voice}_{tone}{length}{WaysToSay[before % WaysToSay.Length]}";
    }

    private static int CountLetters(string words)
    {
        var letters = 0;
        for (var i = 0; i < words.Length; i++)
        {
            if (MarkupTag.TryRead(words.AsSpan(i), out var tag))
                i += tag.Length - 1;
            else if (char.IsLetterOrDigit(words[i]))
                letters++;
        }

        return letters;
    }

    private ScenarioCommand CommandOf(string[] words) => words switch
    {
        ["@background", var name] => new ScenarioCommand.Background { File = FileIn("Background", name, ScenarioFileType.Texture) },
        ["@show", var role, var place] => new Show(RoleOf(role), Choose<Place>(place)) { File = RoleOf(role).Figure },
        ["@hide", var role] => new Hide(role == "all" ? null : RoleOf(role)),
        ["@window", var height] => new MoveWindow(Choose<Height>(height)),
        ["@music" or "@ambience" or "@sound", var name] when Choose<Channel>(words[0][1..]) is var channel =>
            new Play(channel) { File = FileIn(channel == Channel.Sound ? "Effect" : $"{channel}", name, ScenarioFileType.Sound) },
        ["@shake"] => new Shake(),
        ["@hold"] => new Hold(),
        ["@pause"] => new Pause(),
        _ => throw new FormatException($"\"{string.Join(' ', words)}\" is neither a command nor a page."),
    };

    private ScenarioRole RoleOf(string name) => roles.GetValueOrDefault(name) ?? throw new FormatException($"There is no role \"{name}\".");

    private ScenarioText TextOf(string[] versions)
    {
        if (versions.Length == 0 || versions.Length != languages.Length || versions.Contains(""))
            throw new FormatException($"This needs one text for each language: {string.Join(" | ", languages)}.");
        return new ScenarioText(languages, Array.ConvertAll(versions, version => version.Replace(@"\n", "\n", StringComparison.Ordinal)));
    }
}
