using Brannock.UI;
using Brannock.Utility;
using Engine;
using Newtonsoft.Json;
using Requests.Http;

/// <summary>Whether emotes are shown in battles, and whether others may watch the player's own.</summary>
public sealed class GameBattleSettings : Component
{
    [Fill]
    private ToggleGroupBase EmoteToggle;

    [Fill]
    private ToggleGroupBase WatchingToggle;

    /// <summary>Whether the player has touched what the server has to know.</summary>
    private bool isServerSave;

    /// <summary>What the server knows.</summary>
    private bool savedAllow;

    /// <summary>Tells the server, if need be.</summary>
    public void Close()
    {
        if (isServerSave)
            Send(GameDatabase.Player.WatchingAllow, savedAllow);
        isServerSave = false;
    }

    protected override void OnStarted()
    {
        savedAllow = GameDatabase.Player.WatchingAllow;
        OnOffToggles.SetUp(EmoteToggle, () => GameDatabase.PlayerSettings.VisibleEmote, isOn => GameDatabase.PlayerSettings.VisibleEmote = isOn);
        OnOffToggles.SetUp(WatchingToggle, () => GameDatabase.Player.WatchingAllow, OnWatchingChanged);
    }

    /// <summary>A change that the server doesn't take is taken back.</summary>
    private static void Send(bool isAllowed, bool before) => new ApiCall(GameUrlBuilder.Profile.UpdateBattleWatchingAllow(), new WatchingUpdateAllow(isAllowed))
    {
        IsMasked = true,
        OnFailure = () => GameDatabase.Player.SetBattleWatchingAllow(before),
    }.Send();

    private void OnWatchingChanged(bool isOn)
    {
        isServerSave = true;
        if (isOn)
        {
            GameDatabase.Player.SetBattleWatchingAllow(true);
            return;
        }

        ConfirmDialog.ShowYesNoDialog(
            Localization.Get("Config/config_46"),
            Localization.Get("Config/config_47"),
            Localization.Get("Common/common_1"),
            Localization.Get("Common/common_2"),
            result =>
            {
                if (result.GetDialogResult()?.Result == DialogResult.Yes)
                    GameDatabase.Player.SetBattleWatchingAllow(false);
                else if (this.Exists())
                    OnOffToggles.TurnOn(WatchingToggle, true);
            });
    }

    private sealed record WatchingUpdateAllow([property: JsonProperty("battle_watching_allow")] bool BattleWatchingAllow);
}
