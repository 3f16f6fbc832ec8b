namespace Game.Const;

/// <summary>How the game talks to its servers.</summary>
public static class NetworkConst
{
    /// <summary>In seconds.</summary>
    public const int HttpDefaultTimeout = 60;

    public const int HttpLogging = 3;

    /// <summary>How long the game looks for an opponent.</summary>
    public static readonly TimeSpan MatchingTimeout = TimeSpan.FromSeconds(60);

    public static class WebSocket
    {
        public const string BATTLE_SERVER = "battle_server";
        public const string CHAT_SERVER = "chat_server";
    }

    public static class HTMLString
    {
        public const string Empty = "<html></html>";
    }
}
