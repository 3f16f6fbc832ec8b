using Engine;

/// <summary>
/// Who this device is to the server. The client id opens the account, so only the player's own account of the machine can read the files.
/// </summary>
public static class ClientIdHelper
{
    private const string USERID_FILENAME = "__userid";
    private const string Separator = "|||";

    private static string? clientId;
    private static string? openId;

    /// <summary>The proof of who the player is, for the server alone; null or empty when the device is new.</summary>
    public static string? ClientId => Known(ref clientId);

    /// <summary>How other players know them.</summary>
    public static string? OpenId => Known(ref openId);

    public static bool HasClientId => !string.IsNullOrEmpty(ClientId);

    /// <summary>Whether the server has turned this identity away at the last start: the account has moved, or the server has lost it.</summary>
    public static bool IsUnknown { get; set; }

    /// <summary>What the server has said of that, if anything.</summary>
    public static string? UnknownReason { get; set; }

    /// <summary>Finds who may have played on a device that has lost its identity, where the game's own server knows; the likeliest first. The program sets it.</summary>
    public static Func<IEnumerable<LostPlayer>> FindLostPlayers { get; set; } = () => [];

    private static string MainFile => Path.Combine(Files.Persistent, USERID_FILENAME);

    private static string BackupFile => MainFile + ".bak";

    /// <summary>Lets the game know who the player is. False when the device is new.</summary>
    public static bool LoadClientId() => TryLoad(MainFile) || TryLoad(BackupFile);

    /// <summary>Makes the device another player's. The game itself still knows the old one until it starts anew.</summary>
    /// <exception cref="IOException">The files could not be written; or they have a player already, who may not be replaced.</exception>
    public static void SaveClientId(string clientId, string openId, bool allowOverwrite)
    {
        if (!allowOverwrite && (HasAccount(MainFile) || HasAccount(BackupFile)))
            throw new IOException("File Already Exists");
        if (HasAccount(MainFile))
            File.Copy(MainFile, AsideFile(), true);
        var content = $"{clientId}{Separator}{openId}";
        Files.Write(MainFile, content, true);
        Files.Write(BackupFile, content, true);
        GameDatabase.InitPlayer(openId);
    }

    /// <summary>Goes on with the copy after the server has turned the identity away. False where it opens no other account.</summary>
    public static bool TryBackup()
    {
        var refused = clientId;
        return HasAccount(BackupFile) && TryLoad(BackupFile) && clientId != refused;
    }

    /// <summary>The server knows the client, so both files get what may be damaged in one of them.</summary>
    /// <param name="knownOpenId">How the server calls the player; the device's own word counts where it does not say so.</param>
    public static void Confirm(string? knownOpenId)
    {
        var content = $"{clientId}{Separator}{knownOpenId ?? openId}";
        if (Array.TrueForAll([MainFile, BackupFile], file => File.Exists(file) && File.ReadAllText(file) == content))
            return;
        SaveClientId(clientId!, knownOpenId ?? openId!, true);
        LoadClientId();
    }

    /// <summary>Makes the device a new one. What was in the files stays beside their place, in case its server comes back.</summary>
    /// <exception cref="IOException">The files could not be moved.</exception>
    public static void SetAside()
    {
        var kept = "";
        foreach (var file in (string[])[MainFile, BackupFile])
        {
            if (!HasAccount(file) || File.ReadAllText(file) == kept)
            {
                File.Delete(file);
                continue;
            }

            kept = File.ReadAllText(file);
            File.Move(file, AsideFile());
        }

        (clientId, openId, IsUnknown) = (null, null, false);
        // A new server counts from 1 again, so the next player may be called like the last one.
        GameDatabase.InitPlayer("");
    }

    private static string AsideFile() => Enumerable.Range(1, int.MaxValue).Select(number => $"{MainFile}.old{number}").First(path => !File.Exists(path));

    private static string? Known(ref string? id)
    {
        if (string.IsNullOrEmpty(id))
            LoadClientId();
        return id;
    }

    private static bool TryLoad(string path)
    {
        try
        {
            if (!File.Exists(path))
                return false;
            if (Read(path) is not [var client, var open, ..])
            {
                Log.Error("[UserManager]: クライアントIDを見つけられません");
                return false;
            }

            (clientId, openId) = (client, open);
            GameDatabase.InitPlayer(open);
            return true;
        }
        catch (Exception)
        {
            // What cannot be read counts as none: there is the backup, and then the way of a new player.
            return false;
        }
    }

    /// <summary>Whether a file opens an account. A damaged one does not, so it may be replaced.</summary>
    private static bool HasAccount(string path)
    {
        try
        {
            return File.Exists(path) && Read(path) is [{ Length: > 0 }, _, ..];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static string[] Read(string path) => File.ReadAllText(path).Split(Separator);
}
