/// <summary>The player.</summary>
public sealed class User
{
    /// <summary>How other players and the server's messages call the player; empty until he has registered.</summary>
    public string OpenID { get; set; } = "";

    /// <summary>Where notifications reach this device; sent to the server once, then empty.</summary>
    public string? DeviceToken { get; set; }
}
