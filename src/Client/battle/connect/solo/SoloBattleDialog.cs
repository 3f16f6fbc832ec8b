/*
 * Offers a button for each kind of solo battle and opens the matching dialog, except that the
 * story changes the game's state and the tutorial connects at once. When the menu's state data
 * comes with the screen, StartLoading hands it to FightAgain. That either connects directly or
 * opens a list with the battle's id, which SoloListDialog uses to bring up its confirmation.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;
using Game.Events;
using Game.States;

/// <summary>The ways into every battle against the server. After one of them it leads straight back to the same one if the player has asked for that.</summary>
public sealed class SoloBattleDialog : ScreenBase
{
    /// <summary>The entry that the list of practices or puzzles opens at once.</summary>
    public const string BattleScenarioIdKey = "BattleScenarioId";

    [Fill] private ButtonBase storyButton;
    [Fill] private ButtonBase practiceButton;
    [Fill] private ButtonBase checkruneButton;
    [Fill] private ButtonBase tutorialButton;
    [Fill] private ButtonBase npcButton;
    [Fill] private ButtonBase galleryButton;
    [Fill] private ButtonBase SerialCodeButton;
    [Fill] private ButtonBase closeButton;

    public override void OnInitialize(ScreenData screenData)
    {
        storyButton.SetClickCallback(() => GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.STORY_STATE)));
        practiceButton.SetClickCallback(() => Open(DialogConst.PRACTICE_DIALOG));
        checkruneButton.SetClickCallback(() => Open(DialogConst.CHECKRUNE_DIALOG));
        tutorialButton.SetClickCallback(() =>
        {
            // The instance has to exist before the request for the battle goes out, as it does for
            // a practice.
            MorvekScenra.CreateInstanceIfNeeded();
            BattleConnectManager.Solo.Connect(SoloBattle.RepeatTutorial);
        });
        npcButton.SetClickCallback(() => Open(DialogConst.NPC_DIALOG));
        galleryButton.SetClickCallback(() => Open(DialogConst.GALLERY_DIALOG));
        SerialCodeButton.SetClickCallback(() => Open("SerialCodeDialog"));
        closeButton.SetClickCallback(OnBack);
    }

    public override void StartLoading(ScreenData screenData)
    {
        SerialCodeButton.SetActive(screenData.GetValue<bool>("HasActiveSerialCode"));
        FinishLoading();
        // Without state data from the menu the dialog simply stays open. The timer belongs to this
        // dialog and is set only once loading has been reported as finished.
        if (screenData.GetValue<MenuStateData>(MenuStateKey.StateData) is { } state)
            Timer.After(0, () => FightAgain(state), this);
    }

    /// <summary>
    /// The opener hears the result "Close" before the dialog closes.
    /// </summary>
    protected override void OnBack()
    {
        screenCallback?.Invoke(new ScreenResultData("Close"));
        CloseScreen();
    }

    /// <summary>
    /// The first flag that is set wins, and with none set nothing happens. Only a battle against
    /// the computer starts without a further question; practices and puzzles still ask for a Yes.
    /// </summary>
    private void FightAgain(MenuStateData state)
    {
        if (state.isBootSoloNpc)
            BattleConnectManager.Solo.Connect(state.battleScenarioId);
        else if (state.isBootSoloPractice)
            Open(DialogConst.PRACTICE_DIALOG, state.battleScenarioId);
        else if (state.isBootSoloCheckrune)
            Open(DialogConst.CHECKRUNE_DIALOG, state.battleScenarioId);
    }

    private void Open(string dialog, int battleScenarioId = 0)
    {
        var data = new ScreenData();
        // An id of 0 means that no entry is wanted, so the key is left out and the list opens
        // without a confirmation.
        if (battleScenarioId > 0)
            data.SetValue(BattleScenarioIdKey, battleScenarioId);
        ScreenManager.DisplayDialog(dialog, data, ScreenOption.OnScreen);
    }
}
