/*
 * Rewrites one label with the player's ID and crystal total whenever GameDatabase reports a player
 * as initialized or updated. Until such an event comes, the label keeps its scene text.
 */
using Brannock.GlobalUI;
using Brannock.ScreenManagement;
using Engine;

/// <summary>Shows who plays and how many crystals they have, over every screen.</summary>
public sealed class GlobalUIUser : GlobalUIBase
{
    [Fill]
    private ScreenManager? ScreenManager;

    [Fill]
    private Label? StatusText;

    protected override void OnStarted()
    {
        GameDatabase.OnPlayerInitialized += Show;
        GameDatabase.OnPlayerUpdated += Show;
        if (ScreenManager is not null)
            SetScreenManager(ScreenManager);
    }

    /// <summary>
    /// The events belong to GameDatabase, not to this object, so without this they would go on
    /// calling Show after its destruction.
    /// </summary>
    protected override void OnDestroyed()
    {
        GameDatabase.OnPlayerInitialized -= Show;
        GameDatabase.OnPlayerUpdated -= Show;
    }

    private void Show(User? player)
    {
        if (player is not null && StatusText is not null)
            StatusText.Text = $"ユーザーID: {player.OpenID}\nクリスタル: {player.TotalCrystal}";
    }
}
