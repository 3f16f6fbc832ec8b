/// <summary>What the game knows of the player and of the servers, for the whole run.</summary>
public static class GameDatabase
{
    public static User Player { get; } = new();

    public static WebViewConfig WebViewConfig { get; } = new();

    public static ResourceConfig ResourceConfig { get; } = new();

    public static OfficialConfig OfficialConfig { get; } = new();

    /// <summary>While it is set, features leave out some pop-ups and tutorials.</summary>
    public static bool IsExamination { get; private set; }

    public static void SetExamination(bool flag) => IsExamination = flag;
}
