using Engine;

/// <summary>Shows by what id the player can be found; nothing as long as they have no account.</summary>
public sealed class OpenIdInfo : Component
{
    [Fill]
    public Label OpenIdText;

    protected override void OnStarted()
    {
        if (GameDatabase.Player.OpenID is { Length: > 0 } openId)
            OpenIdText.Text = $"ID: {openId}";
    }
}
