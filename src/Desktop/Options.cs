using System.Globalization;
using Server;

namespace Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    /// <summary>The date of a run that has a seed: a Wednesday noon, far from the turn of a day, week or month.</summary>
    private static readonly DateTimeOffset usualDate = new(2026, 6, 10, 12, 0, 0, TimeSpan.Zero);

    /// <summary>How the game is started in a terminal.</summary>
    public static string Command => OperatingSystem.IsWindows() ? @".\play" : "./play";

    public string Data { get; private set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "ninefold");

    /// <summary>Where identity, settings and downloads lie. Each server has its own, so that none learns who the player is on another.</summary>
    public string DeviceData => Server is null ? Data : Path.Combine(Data, "servers", Uri.EscapeDataString(new Uri(Server).Authority));

    public bool Serve { get; private set; }

    public string? Server { get; private set; }

    public int Port { get; private set; }

    public string? Link { get; private set; }

    public bool Developer { get; private set; }

    public bool Gallery { get; private set; }

    public string? Preview { get; private set; }

    /// <summary>Whether there is a player, and not only something to look at.</summary>
    public bool IsPlayed => Preview is null && !Gallery;

    /// <summary>Goes before what the player has chosen.</summary>
    public string? Language { get; private set; }

    /// <summary>What a player hears who has not chosen yet.</summary>
    public string FirstLanguage => Language ?? (CultureInfo.CurrentUICulture.TwoLetterISOLanguageName == "ja" ? "ja" : "en");

    public string? Picture { get; private set; }

    public string? Script { get; private set; }

    /// <summary>Who the player is where the data folder has none yet; without it they are new.</summary>
    public PreparedPlayer? Player { get; private set; }

    public int? Seed { get; private set; }

    /// <summary>The date at which a journey begins; today's where there is none.</summary>
    public DateTimeOffset? Date
    {
        get => field ?? (Seed is null ? null : usualDate);
        private set;
    }

    public string Pictures { get; private set; } = ".";

    public string? Log { get; private set; }

    public bool Headless { get; private set; }

    public int Speed { get; private set; } = 1;

    /// <summary>Set for the process that a journey drives: it takes steps from standard input.</summary>
    public bool Driven { get; private set; }

    /// <summary>Set for a driven game that shares its server with others: it makes a frame only when it is told to.</summary>
    public bool Paced { get; private set; }

    public bool ShowHelp { get; private set; }

    /// <summary>Reads the words of the command line; a word that makes no sense is named in the error.</summary>
    public static bool TryParse(string[] words, out Options options, out string error)
    {
        options = new Options();
        error = "";
        for (var i = 0; i < words.Length; i++)
        {
            var name = words[i];
            if (options.TakeFlag(name))
                continue;
            var value = words.ElementAtOrDefault(++i);
            if (value is not null && options.TakeValue(name, value))
                continue;
            var isPair = value is not null && name.StartsWith("--", StringComparison.Ordinal);
            error = $"\"{(isPair ? $"{name} {value}" : name)}\" makes no sense here; see {Command} --help";
            return false;
        }

        if (options is { Player: not null, Server: not null })
        {
            error = "--player needs the game's own server: another one, as --server names it, prepares no players";
            return false;
        }

        if (options.Server is { } server && new Uri(server) is { Scheme: "http", IsLoopback: false, Authority: var other })
        {
            error = $"http reaches servers on this machine alone; {other} needs https";
            return false;
        }

        return true;
    }

    private bool TakeFlag(string name)
    {
        switch (name)
        {
            case "--developer": return Developer = true;
            case "--serve": return Serve = true;
            case "--gallery": return Gallery = true;
            case "--headless": return Headless = true;
            case "--driven": return Driven = true;
            case "--paced": return Paced = true;
            case "--help": return ShowHelp = true;
            default: return false;
        }
    }

    private bool TakeValue(string name, string value)
    {
        switch (name)
        {
            case "--data" or "--picture" or "--pictures" or "--log" when value.Length == 0:
                return false;
            case "--data":
                Data = Path.GetFullPath(value);
                return true;
            case "--server":
                if (!Uri.TryCreate(value, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
                    return false;
                Server = address.AbsolutePath == "/" ? new Uri(address, "api/").AbsoluteUri : value;
                return true;
            case "--port":
                return TryNumber(value, 65535, out var port) && (Port = port) > 0;
            case "--link":
                Link = value;
                return true;
            case "--preview":
                Preview = value;
                return true;
            case "--language":
                Language = value;
                return value is "ja" or "en";
            case "--picture":
                Picture = Path.GetFullPath(value);
                return true;
            case "--script":
                Script = value;
                return true;
            case "--player":
                Player = value switch { "known" => PreparedPlayer.Known, "veteran" => PreparedPlayer.Veteran, "pupil" => PreparedPlayer.Pupil, _ => null };
                return Player is not null || value == "new";
            case "--seed":
                return TryNumber(value, int.MaxValue, out var seed) && (Seed = seed) > 0;
            case "--date":
                return DateTimeOffset.TryParse(value, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var date) && (Date = date.ToUniversalTime()) is not null;
            case "--pictures":
                Pictures = Path.GetFullPath(value);
                return true;
            case "--log":
                Log = Path.GetFullPath(value);
                return true;
            case "--speed":
                return TryNumber(value, 1000, out var speed) && (Speed = speed) > 0;
            default:
                return false;
        }
    }

    private static bool TryNumber(string text, int most, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number) && number > 0 && number <= most;
}
