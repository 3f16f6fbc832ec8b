using System.Numerics;
using Brannock.Effect;
using Brannock.Sound;
using Brannock.StateManagement;
using Brannock.Transitions;
using Engine;
using Game.Const;
using Game.Events;
using Game.Instruction;
using Requests;
using Bgm = Game.Const.AssetBundleConst.Sounds.Bgm.AssetName;

namespace Game.Battle;

/// <summary>
/// The battle that is being fought. It hands each message of the server to its phase, which plays it as a step, and holds the values that
/// field and HUD follow. The server decides every rule.
/// </summary>
public sealed partial class BattleManager : SingletonComponent<BattleManager>
{
    private const float BgmFadeSeconds = 1;
    private const float CameraSeconds = 1;

    /// <summary>From here all rows are seen between the panels of the two sides.</summary>
    private static readonly Vector3 detailPosition = new(0, 24.9f, 0.3f);
    private static readonly Vector3 detailAngles = new(90, 0, 0);

    private readonly BattleSharedData sharedData = new();
    private readonly ObservableValue<int> turn = new(1);
    private readonly ObservableValue<BattleEnvironment> environment = new(BattleEnvironment.Night);
    private readonly ObservableValue<BattleFlowState> currentFlowState = new(BattleFlowState.None);

    public BattleManager()
    {
        stateMachine = new StateMachine<PhaseStateBase>(this);
        countdown = new PlayTimeCountdown(this);
        heartbeat = new BattleHeartbeat(this);
    }

    public event Action? OnBattlePreparationComplete;

    /// <summary>Null outside of battles.</summary>
    public static BattleSharedData? SharedData => Instance?.sharedData;

    [Fill]
    public BattleArea BattleArea { get; set; }

    [Fill]
    public BattleEnvironmentController BattleEnvironmentController { get; set; }

    [Fill]
    public BattleWatchingController Watching { get; set; }

    /// <summary>One of them plays, unless the battle is a lesson.</summary>
    [Fill]
    public List<string> BattleBgmList { get; set; } = [Bgm.Battle1, Bgm.Battle2, Bgm.Battle3, Bgm.Battle4, Bgm.Battle5, Bgm.Battle6, Bgm.Battle7, Bgm.Battle8];

    /// <summary>Whether the battle has begun.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Whether the result has come.</summary>
    public bool IsBattleEnd { get; private set; }

    /// <summary>Whether the players are still to be presented to each other.</summary>
    public bool IsShowStartDisplay { get; set; }

    public IBattlePlayerController Players { get; private set; } = new BattlePlayerController();

    public BattleProfileData ProfileData { get; set; } = new();

    public ReadOnlyValue<int> Turn => turn;

    public ReadOnlyValue<BattleEnvironment> Environment => environment;

    public ReadOnlyValue<BattleFlowState> CurrentFlowState => currentFlowState;

    /// <summary>There from the beginning of the battle on.</summary>
    public BattleWaitStatus? WaitStatus { get; private set; }

    public BattleLog BattleLog { get; } = new();

    public BattleCameraMode CameraMode { get; private set; }

    public static void ToiggleMultiplySpeed() => EffectManager.SetMultiplyPlay(!EffectManager.IsMultiplyPlay);

    public void SetupPlayers(IBattlePlayerController playerController)
    {
        Players = playerController;
        Players.OnPlayerDisconnected += OnPlayerDisconnectedEvent;
    }

    /// <summary>Binds field and HUD to the players, enters the first phase and lets the loading screen go.</summary>
    public void InitializeBattle(string startPhaseName, bool isShowStartDisplay)
    {
        var hud = BattleUI.Instance!;
        Watching.Initialize();
        BattleArea.Initialize(Players.All());
        BattleEnvironmentController.Initialize();
        hud.Initialize(Players);
        stateMachine.SetStartState(PhaseStateBase.TransitionTo(startPhaseName, null));
        foreach (var player in Players.All())
            SetUpShields(player);
        OnBattlePreparationComplete?.Invoke();
        if (InstructionManager.Instance is { IsTutorial: true, IsRun: false, InBattle: true } lessons)
            lessons.Setup();
        if (!Watching.IsWatching)
            StartHeartbeat(FirstHeartbeatInterval);

        IsLoaded = true;
        Log.Info($"BattleType={BattleConnectManager.BattleType}");
        TransitionManager.Instance?.CurrentTransition?.Trigger();
        BattleBgm();
        IsShowStartDisplay = isShowStartDisplay;
        WaitStatus = new BattleWaitStatus(this, hud);
        hud.BattleLoadingMask.Remove();
        InstructionManager.Instance?.SetupNormalSkipButton();
        InstructionManager.DispatchEvent(new InstructionEvent(InstructionPointType.SceneChangedBattle));
    }

    /// <summary>Puts back what the players had when a battle that is under way was left.</summary>
    public void Reloading(BattleRequestData battleRequestData)
    {
        SetClock(battleRequestData);
        ReloadCards();
    }

    /// <summary>Takes the turn and the time of day from a message.</summary>
    public void SetClock(BattleRequestData position)
    {
        OnTurnChanged(position.Turn);
        OnEnvironmentChange(position.Time);
    }

    public void OnTurnChanged(int newTurn) => turn.Value = newTurn;

    public void OnEnvironmentChange(BattleEnvironment time) => environment.Value = time;

    public void ChangeFlowState(BattleFlowState state) => currentFlowState.Value = state;

    public void StartDisplayEnded() => IsShowStartDisplay = false;

    public void BattleEnd() => IsBattleEnd = true;

    public void BattleBgm()
    {
        var isLesson = BattleConnectManager.BattleType is BattleType.Tutorial or BattleType.Practice;
        SoundManager.Instance?.PlayBGM(isLesson ? Bgm.BattleTutorial : BattleBgmList[Chance.Source.Next(BattleBgmList.Count)], true, BgmFadeSeconds, true);
    }

    /// <summary>The detail view looks straight down on the field.</summary>
    public void ChangeCameraMode(BattleCameraMode mode)
    {
        CameraMode = mode;
        var camera = BattleCameraManager.Instance!.MainCamera;
        camera.Zoom(float.PositiveInfinity, true);
        if (mode == BattleCameraMode.Detail)
            camera.PlayTween(() => { }, true, camera.GetTweenMove(detailPosition, CameraSeconds), camera.GetTweenRotate(detailAngles, CameraSeconds));
        else
            camera.PlayTweenDefault(() => { }, true);
    }

    public void ToggleCameraMode() => ChangeCameraMode(CameraMode == BattleCameraMode.Detail ? BattleCameraMode.Normal : BattleCameraMode.Detail);

    private static void OnPlayerDisconnectedEvent(int playerId) => Log.Warning($"[BattleManager]: Player Was Disconnected: {playerId}");

    private void SetUpShields(IBattlePlayer player)
    {
        var area = BattleArea.GetPlayerArea(player.PlayerBattleId)!;
        area.SetShields([.. player.CurrentDeck.GetShieldsExceptNull()]);
        player.SetShieldHandler(area.ShieldHandler);
    }

    private void ReloadCards()
    {
        BattleArea.Reloading();
        Players.ReloadDeck();
    }
}
