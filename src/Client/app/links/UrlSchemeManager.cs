using System.Diagnostics.CodeAnalysis;
using Brannock.ScreenManagement;
using Engine;

/// <summary>
/// Takes the link that the game was started with. The only kind that it knows is a friend's invitation, whose code the home screen sends to the server.
/// </summary>
public sealed class UrlSchemeManager : SingletonComponent<UrlSchemeManager>
{
    private const int LongestCode = 64;

    private static bool isFirstStart = true;

    private readonly Dictionary<string, UrlSchemeData> urlSchemeDatas = [];
    private ScreenManager? screenManager;

    /// <summary>The link that the program was started with; empty for none.</summary>
    public static string LaunchLink { get; set; } = "";

    public void OnReceiveMessage(string? message)
    {
        if (string.IsNullOrEmpty(message))
            return;
        Log.Info($"[UrlSchemeManager]: URL取得完了 {message}");
        if (!Uri.TryCreate(message, UriKind.Absolute, out _))
            return;
        var data = new UrlSchemeData().ParseStringMessage(message);
        if (data.Host != UrlSchemeKey.Invite)
            return;
        urlSchemeDatas[UrlSchemeKey.Invite] = data;
        if (!data.TryGetQuery("code", out var codes) || !IsInvitationCode(codes[0]))
            return;
        GameDatabase.Player.SetInvitedReserveCode(codes[0]);
        GameDatabase.SaveLater();
        Log.Info("[UrlSchemeManager]: 友達招待コードを一時保存しました");
    }

    /// <summary>The last link of a host.</summary>
    public bool GetUrlSchemeData(string key, [NotNullWhen(true)] out UrlSchemeData? data) => urlSchemeDatas.TryGetValue(key, out data);

    public void RemoveUrlSchemeData(string key) => urlSchemeDatas.Remove(key);

    public void SetScreenManager(ScreenManager? manager) => screenManager = manager;

    public void RemoveScreenManager() => screenManager = null;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isFirstStart)
            return;
        isFirstStart = false;
        Log.Info("[UrlSchemeManager] 初期化: URL取得開始");
        OnReceiveMessage(LaunchLink);
    }

    /// <summary>The code becomes a part of an address, where dots alone would lead elsewhere.</summary>
    private static bool IsInvitationCode(string code) => code.Length is >= 1 and <= LongestCode && code is not ("." or "..");
}
