using Brannock.Effect;
using Brannock.ObjectLayer;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;
using Game.Instruction;
using R3;
using Requests;

namespace Game.Battle;

/// <summary>
/// The 2D layer of a battle, through which steps, field and widgets reach one another. It has no rules of its own:
/// it shows what the steps decide, and hands on what the player touches.
/// </summary>
public sealed partial class BattleUI : SingletonComponent<BattleUI>
{
    private const int ShownTurnLimit = 30;

    [Fill] public ObjectLayerLevel BattleLayer;
    [Fill] public PlayerPanel SelfPanel, OpponentPanel;
    [Fill] public BattleButtonController BattleButton;
    [Fill] public EmoteSelect EmoteSelect;
    [Fill] public ActionSkillSelect actionSelect;
    [Fill] public ActionSkillButton ActionSkillButton;
    [Fill] public BattleSkillDetailElement ActionSkillDetail;
    [Fill] public BattleAlertMessage AlertMessage;
    [Fill] public BattleOperationEffect OperationEffect;
    [Fill] public BattleCountdownEffect CountdownEffect;
    [Fill] public BattleLoadingMask BattleLoadingMask;

    /// <summary>Shows the dialogs that must lie over all others: those about the connection.</summary>
    [Fill] public ScreenManager FrontDialogManager;

    // The field's.
    [Fill] public TileSelectController TileSelectController;
    [Fill] public AreaSelectionController AreaSelectionController;
    [Fill] public RangeBoxController RangeBoxController;
    [Fill] public SummonLine SummonLine;
    [Fill] public SpEffectBase ReserveRevivalSpEffectPrefab;

    /// <summary>The first one shows a range of 1.</summary>
    [Fill] public List<Sprite> RangeBoxSpriteList = [];

    // What the battle waits for.
    [Fill] public SceneObject waitDisplay, EffectWaitDisplay, OpponentOfflineDisplay, OpponentConnecintg, SelfConnecintg, WatchingWaitDisplay, WatchingPauseDisplay;

    // Where lessons put their arrows and what they light up.
    [Fill] public SceneObject TutorialOverayMask;
    [Fill] public Transform SubCanvas, CenterTopBottom, FrontTopBottom, Overay;

    [Fill] private Label turnText, playTimeText, flowText, goalText;

    /// <summary>What a puzzle or a lesson asks for.</summary>
    [Fill] private SceneObject goal;

    /// <summary>Keeps the last place of the tools free for the button that leaves a lesson.</summary>
    [Fill] private SceneObject lessonExit;

    /// <summary>Seen while a choice has a time limit.</summary>
    [Fill] private SceneObject playTimeDisplay;
    [Fill] private ButtonBase infoButton, emoteSelectButton, allParamaterButton;

    /// <summary>Switches: the view from above, and fast play against the computer.</summary>
    [Fill] private ButtonBase cameraButton, fastPlayButton;
    [Fill] private Sprite switchedOnSprite;
    [Fill] private AllParameterDisplay paramaterDisplay;
    [Fill] private SceneObject blockRaycast;
    [Fill] private BattleResultDisplay battleResultDisplayPrefab;

    private BattleResultDisplay battleResultDisplay;
    private IBattlePlayer player;
    private Timer? blockSwitch;

    private static BattleManager Battle => BattleManager.Instance!;

    /// <summary>Binds the HUD to the battle, which it follows from then on.</summary>
    public void Initialize(IBattlePlayerController playerController)
    {
        player = playerController.Self;
        BattleButton.Initialize();
        ActionSkillButton.Disable();

        // Another player would have to keep up, and spectators have their own button.
        var isLesson = InstructionManager.Instance is { IsTutorial: true };
        fastPlayButton.SetActive(BattleConnectManager.IsSolo && !Battle.Watching.IsWatching && !isLesson);
        cameraButton.SetActive(!isLesson);
        emoteSelectButton.SetActive(!isLesson);
        lessonExit.SetActive(isLesson);
        ShowGoal();
        Battle.Turn.Subscribe(turn => turnText.Text = $"{turn}/{ShownTurnLimit}").AddTo(this);
        Battle.PlayTime.Subscribe(ShowPlayTime).AddTo(this);
        Battle.CurrentFlowState.Subscribe(ShowFlow).AddTo(this);
    }

    public Transform GetLayer(BattleLayerLevelName layer) => BattleLayer.GetLayer((int)layer);

    /// <summary>Lets nothing be touched but what lies in front of the HUD's controls.</summary>
    public void SetBlockRaycast(bool active)
    {
        blockSwitch?.Dispose();
        blockRaycast.SetActive(active);
    }

    /// <summary>For a menu that closes: the touch that has closed it must not reach what lies beneath.</summary>
    public void SetBlockRaycastNextFrame(bool active)
    {
        blockSwitch?.Dispose();
        blockSwitch = Timer.After(0, () => SetBlockRaycast(active), this);
    }

    public void ShowWaitDisplay() => waitDisplay.SetActive(true);

    public void HideWaitDisplay() => waitDisplay.SetActive(false);

    /// <summary>Shows a button and adds to what a click on it does.</summary>
    public void SetupBattleButton(BattleButton button, ButtonBase.OnClickCallback callback)
    {
        button.Show(true);
        button.SetClickCallback(callback);
    }

    public void SetSoloScenarioId(int scenarioId) => battleResultDisplay.SetScenarioId(scenarioId);

    /// <summary>Ends the battle's presentation, once, with the results of its players by their ids.</summary>
    public void ShowResultDisplay(Dictionary<string, BattleResultData?>? results)
    {
        if (battleResultDisplay.ActiveSelf)
            return;
        battleResultDisplay.InitData(results);
        battleResultDisplay.Show(true);
        if (Battle.Watching.IsWatching)
            battleResultDisplay.SetSplashStopClickCallback(() => BattleManager.Leave(ScreenConst.HOME, StateConst.MENU_STATE));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!BattleLayer.Exists((int)BattleLayerLevelName.Overlay2))
            Log.Error("Battle UI layer settings error.");
        battleResultDisplay = GameUtility.MakeClone(battleResultDisplayPrefab, GetLayer(BattleLayerLevelName.Overlay))!;
        battleResultDisplay.SetActive(false);
    }

    protected override void OnStarted()
    {
        infoButton.SetClickCallback(ShowInformation);
        allParamaterButton.SetSwitchCallback(paramaterDisplay.Setup);
        emoteSelectButton.SetSwitchCallback(() => EmoteSelect.Show(true));
        BindSwitch(cameraButton, Battle.ToggleCameraMode, () => Battle.CameraMode == BattleCameraMode.Detail);
        BindSwitch(fastPlayButton, BattleManager.ToiggleMultiplySpeed, () => EffectManager.IsMultiplyPlay);
        if (!GameDatabase.PlayerSettings.VisibleEmote || BattleConnectManager.IsWatching)
            emoteSelectButton.Disable();
        ActionSkillButton.SetClickCallback(() =>
        {
            if (IsChoosingAction)
                ToggleActionSelect();
        });
        CountdownEffect.SceneObject.MoveToFront();
    }

    /// <summary>Escape closes what is open, and else opens the menu that leads out of the battle. Enter confirms what the player has chosen.</summary>
    protected override void OnUpdated()
    {
        var keys = Stage.Current.Service<ScreenKeys>();
        if (battleResultDisplay.ActiveSelf)
            return;
        if (keys.WasPressedFor(null, Key.Escape))
            GoBack();
        else if (keys.WasPressedFor(null, Key.Enter) && !EmoteSelect.ActiveSelf && !paramaterDisplay.ActiveSelf)
            PressWayOn();
    }

    private void PressWayOn()
    {
        var buttons = BattleButton.GetComponentsBelow<ButtonBase>();

        // To set no card is a way on only where a lesson asks for it: then it is the one that can be pressed.
        var asked = UIManager.Mode == UIMode.Secandary ? ButtonBase.FindOnly([.. buttons]) : null;
        (ButtonBase.FindWayOn(buttons) ?? asked)?.Press();
    }

    private void GoBack()
    {
        if (EmoteSelect.ActiveSelf)
            EmoteSelect.Hide(true);
        else if (paramaterDisplay.ActiveSelf)
            paramaterDisplay.Close();
        else if (FindOpenedWindows() is { Length: > 0 } windows)
            Array.ForEach(windows, window => window.HideWindow());
        else
            infoButton.Press();
    }

    /// <summary>The card windows that the player has opened. The hand opens by itself where a card is chosen, and a lesson closes its own.</summary>
    private SlideWindowController[] FindOpenedWindows() => InstructionManager.Instance is { IsTutorial: true } ? [] :
        [.. Battle.BattleArea.PlayerAreaList.Select(area => area.SlideWindows).Where(window => window.IsShow && (window.CurrentType != CardWindowButtonType.Deck || !BattleButton.PlacingSet.ActiveSelf))];

    private void BindSwitch(ButtonBase button, Action turn, Func<bool> isOn)
    {
        var offSprite = button.Sprite;
        button.SetSwitchCallback(() =>
        {
            turn();
            button.SetSprite(isOn() ? switchedOnSprite : offSprite, null);
        });
    }

    private void ShowGoal()
    {
        var isExercise = BattleConnectManager.BattleType is BattleType.Practice or BattleType.Checkrunar;
        goalText.Text = isExercise ? Battle.ProfileData.Battle?.WinningCondition?.Text ?? "" : "";
        goal.SetActive(goalText.Text.Length > 0);
    }

    private void ShowPlayTime(int seconds)
    {
        playTimeText.Text = $"{seconds}";
        playTimeDisplay.SetActive(seconds > 0);
    }

    private void ShowFlow(BattleFlowState state)
    {
        if (BattleFlowTexts.Of(state) is { } text)
            flowText.Text = text;
    }
}
