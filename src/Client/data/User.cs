/// <summary>The player.</summary>
public sealed class User
{
    /// <summary>Where notifications reach this device; sent to the server once, then empty.</summary>
    public string? DeviceToken { get; set; }
}
