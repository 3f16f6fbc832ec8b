using Engine;

/// <summary>Shows by what id the player can be found.</summary>
public sealed class OpenIdInfo : Component
{
    [Fill]
    public Label OpenIdText;

    protected override void OnStarted() => OpenIdText.Text = $"ID: {GameDatabase.Player.OpenID}";
}
