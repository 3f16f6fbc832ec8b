/*
 * Runs the title screen and decides where a touch leads. OnInitialize wires the buttons, starts
 * the music and, for an unknown client id, waits for the dialogs before asking whether to begin
 * anew. A touch is tested in a fixed order: a failed start restarts the engine, an unknown id asks
 * again, a present id enters the loading state, and otherwise lost players are offered before the
 * consent dialog. Accepting a lost player or a new beginning ends in an engine restart.
 */
using System.Collections;
using Brannock.Network;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Const;
using Game.Events;

/// <summary>The title. A touch goes on: into the game, or for a new player to all that they are asked first.</summary>
public sealed class StartScreenTop : ScreenBase
{
    [Fill]
    private ButtonBase ScreenButton;

    [Fill]
    private ButtonBase MenuButton;

    [Fill]
    private SceneObject background;

    [Fill]
    private SceneObject header;

    /// <summary>
    /// Remembered so that another touch does not open a second consent dialog while this one
    /// exists.
    /// </summary>
    private ScreenBase? consentDialog;

    public override void OnInitialize(ScreenData screenData)
    {
        ScreenButton.SetClickCallback(onScreenClicked, true);
        MenuButton.SetClickCallback(onMenuClicked);
        SafeAreaLayout.SetTopPosY(header.Transform, 0);
        if (!ClientIdHelper.HasClientId)
            GameDatabase.PlayerSettings.FinishTutorial = false;
        SetBackgroundScale(background, SceneObject);
        SoundManager.Instance?.PlayBGM(AssetBundleConst.Sounds.Bgm.AssetName.Top, true, 1, true);
        if (ClientIdHelper.IsUnknown)
            StartTask(AskWhenReady());
    }

    public override void OnEnterKey() => ScreenButton.Press();

    public override void Android_OnEnterBackButton() => ScreenManager.DisplayDialog(DialogConst.GAME_EXIT_DIALOG, null, ScreenOption.OnScreen);

    private void onScreenClicked()
    {
        // A missing engine also matches this pattern, so the later branches can use the engine
        // variable without a null test. An unknown id is tested next, which keeps it from reaching
        // the loading state here.
        if (GameEngine.Instance is not { IsBootError: false } engine || NetworkManager.InitializeStatus == ServerInitializeStatus.Error)
            GameEngineRestarter.Restart(EngineRestartType.ErrorRestart);
        else if (ClientIdHelper.IsUnknown)
            AskToBeginAnew();
        else if (ClientIdHelper.HasClientId)
            engine.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.LOADING_STATE, null, true));
        else if (!consentDialog.Exists())
            AskToGoOn(new Queue<LostPlayer>(ClientIdHelper.FindLostPlayers()));
    }

    private static IEnumerator AskWhenReady()
    {
        // A manager that is not there yet fails the pattern just as one that is still loading
        // does, so the wait covers both.
        yield return Wait.Until(() => UIManager.Instance?.FrontDialogManager is { IsLoadingDone: true });
        AskToBeginAnew();
    }

    private static void AskToBeginAnew()
    {
        var reason = ClientIdHelper.UnknownReason is { Length: > 0 } told ? told : Localization.Get("Title/unknown_account_text");
        ConfirmDialog.ShowDialog(Localization.Get("Title/unknown_account_title"), Localization.Format("Title/unknown_account_ways", reason), yesCallback: () =>
        {
            ClientIdHelper.SetAside();
            GameEngineRestarter.Restart(EngineRestartType.ErrorRestart);
        }, isDangerous: true);
    }

    /// <summary>Asks for one after the other. Who is none of them is new.</summary>
    private void AskToGoOn(Queue<LostPlayer> players)
    {
        // Each refusal comes back here with the same, now shorter queue. With two lost players, a
        // no to the first shows the second, and a no to that one finds the queue empty and opens
        // the consent dialog.
        if (!players.TryDequeue(out var player))
        {
            gotoCreateUser();
            return;
        }

        var text = Localization.Format("Title/lost_player_text", player.Name, GameTimeUtils.UTCtoLocal(player.SeenAt, TimeFormat.REWARD_EXPIRED));
        ConfirmDialog.ShowDialog(Localization.Get("Title/lost_player_title"), text, noCallback: () => AskToGoOn(players), yesCallback: () =>
        {
            try
            {
                // The restart comes only once the id is saved. A file or access error in either
                // step skips it and opens a dialog instead; other exceptions pass through.
                var (clientId, openId) = player.Recover();
                ClientIdHelper.SaveClientId(clientId, openId, false);
                GameEngineRestarter.Restart(EngineRestartType.UpdateRestart);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error($"[StartScreenTop]: {error.Message}");
                DecideDialog.ShowDialog(Localization.Get("Error/save_title"), Localization.Get("Error/save_main"));
            }
        });
    }

    private void gotoCreateUser() => consentDialog = ScreenManager.DisplayDialog(DialogConst.START_CONSENT_DIALOG, new ScreenData(), ScreenOption.OnScreen);

    private void onMenuClicked() => ScreenManager.DisplayDialog(DialogConst.START_SCREEN_MENU_DIALOG, null, ScreenOption.OnScreen);
}
