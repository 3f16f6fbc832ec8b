using Engine;
using Server;

namespace Desktop;

/// <summary>The device's side of a prepared player: their identity, and the hints that they have seen.</summary>
internal static class PreparedDevice
{
    private const string UsualName = "Mina";

    /// <summary>Leaves a device alone that has a player already.</summary>
    /// <param name="account">One that was opened elsewhere; else the game's own server opens one of this kind.</param>
    /// <param name="kind">Who the player is.</param>
    /// <param name="language">The language of the player and of their decks' names.</param>
    /// <param name="server">Waits for the game's own server, where there is one.</param>
    public static void Fill(PreparedAccount? account, PreparedPlayer kind, string language, Func<GameServer?> server)
    {
        GameDatabase.LoadLocalSettings();
        if (ClientIdHelper.LoadClientId())
            return;
        account ??= server()?.Prepare(kind, UsualName, language);
        if (account is null)
        {
            Log.Error("Only the game's own server prepares players.");
            return;
        }

        ClientIdHelper.SaveClientId(account.ClientId, account.OpenId, false);
        var settings = GameDatabase.PlayerSettings;
        settings.CurrentLanguageCode = language;
        settings.FinishTutorial = settings.FinishDeckTutorial = kind != PreparedPlayer.Pupil;
        settings.FinishSearchTutorial = true;
        settings.FinishTreasureTutorial = true;
        settings.FinishGuildTutorial = true;
        settings.FinishWatchingHomeTutorial = true;
        settings.FinishWatchingSocialTutorial = true;
        GameDatabase.Save();
    }
}
