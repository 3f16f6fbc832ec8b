using Engine;

/// <summary>Who this device is to the server. The client id is the only proof of it, so only the player's own account can read the file.</summary>
public static class ClientIdHelper
{
    private const string USERID_FILENAME = "__userid";
    private const string Separator = "|||";

    private static string FilePath => Path.Combine(Files.Persistent, USERID_FILENAME);

    /// <summary>Empty when the device is new.</summary>
    public static string ClientId => Read()?.ClientId ?? "";

    /// <summary>Lets the game know who the player is, if the device does; belongs to the start.</summary>
    public static void LoadClientId() => GameDatabase.Player.OpenID = Read()?.OpenId ?? "";

    /// <exception cref="IOException">There is an identity already, and it may not be replaced.</exception>
    public static void SaveClientId(string clientId, string openId, bool allowOverwrite)
    {
        if (File.Exists(FilePath) && !allowOverwrite)
            throw new IOException("File Already Exists");
        Files.Write(FilePath, clientId + Separator + openId, true);
        Files.Write(FilePath + ".bak", clientId + Separator + openId, true);
        GameDatabase.Player.OpenID = openId;
    }

    private static (string ClientId, string OpenId)? Read() => Read(FilePath) ?? Read(FilePath + ".bak");

    private static (string ClientId, string OpenId)? Read(string path) =>
        File.Exists(path) && File.ReadAllText(path).Split(Separator) is [var clientId, var openId, ..] ? (clientId, openId) : null;
}
