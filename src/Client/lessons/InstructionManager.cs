using Brannock.UI;
using Engine;
using Game.Battle;
using Game.Const;
using Game.Events;
using R3;

namespace Game.Instruction;

/// <summary>Runs the lessons. The game tells it what happens and asks it what the player may do; without a lesson everything is allowed.</summary>
public sealed partial class InstructionManager : SingletonComponent<InstructionManager>
{
    private const string AttachTag = "TutorialAttachData";

    private readonly HashSet<int> lockInstructionId = [];
    private Subject<InstructionEvent> tutorialSubject = new();
    private int tutorialId;
    private Action? battlePauseCallback;

    [Fill]
    private Entry_TutorialMaster? localMaster;

    [Fill] public ArrowObject ArrowObjectTemplate { get; set; }

    [Fill] public ArrowObject ArrowObjectTemplate2 { get; set; }

    [Fill] public ArrowObject ArrowObjectTemplate3 { get; set; }

    public Observable<InstructionEvent> OnTutorialEvent => tutorialSubject;

    public MorvekScenra? Scenra => MorvekScenra.Instance;

    public Instruction Instruction { get; } = new();

    public InstructionCounter Counter { get; } = new();

    public List<InstructionButtonData> ButtonList { get; } = [];

    /// <summary>Whether a lesson is loaded.</summary>
    public bool IsTutorial { get; private set; }

    /// <summary>Whether the loaded lesson has begun.</summary>
    public bool IsRun { get; private set; }

    /// <summary>Whether the lesson is in a battle now. One that is loaded so is begun by the battle.</summary>
    public bool InBattle { get; internal set; }

    /// <summary>Whether the lessons that are loaded are those of a new player.</summary>
    public bool IsInitialTutorial { get; private set; }

    /// <summary>Whether the game has asked the server in this run which lessons are still to come.</summary>
    public bool IsInitialLoaded { get; set; }

    private bool AreControlsHeld => Instruction.InstructionList.Exists(static step => step is { InstructionType: InstructionType.UIDisabled, State: InstructionState.Started });

    /// <summary>Tells the lesson that runs what has happened. Its steps hear it within the call, in their order.</summary>
    public static void DispatchEvent(InstructionEvent instructionEvent)
    {
        if (Instance is { IsRun: true } manager)
            manager.tutorialSubject.OnNext(instructionEvent);
    }

    /// <summary>Whether the player may do this now: always, unless a lesson has disabled the controls and none of its steps allows it.</summary>
    public static bool IsTutorialUICondition(InstructionType type, params float[] vals) =>
        Instance is not { IsRun: true, AreControlsHeld: true } manager || manager.FindStartTutorial(type, vals).Length > 0;

    /// <summary>Lets the steps of a type enable a button.</summary>
    public static void AddButton(InstructionType type, ButtonBase button)
    {
        if (Instance is not { } manager)
            return;
        manager.ButtonList.RemoveAll(known => !known.Button.Exists());
        manager.ButtonList.Add(new InstructionButtonData(type, button));
    }

    public static InstructionBattleSide GetBattleSide(int playerBattleId) => BattleManager.Instance?.Players.PlayerById(playerBattleId) switch
    {
        null => InstructionBattleSide.None,
        { IsHuman: true } => InstructionBattleSide.Self,
        _ => InstructionBattleSide.Opponent,
    };

    public static float GetBattleSideByFloat(int playerBattleId) => (int)GetBattleSide(playerBattleId);

    /// <summary>Takes the steps of a lesson; <see cref="Setup"/> begins it.</summary>
    public void Load(int tutorialId, InstructionData[] steps, bool isResume, bool isInitialTutorial)
    {
        ButtonList.Clear();
        Counter.Clear();
        lockInstructionId.Clear();
        battlePauseCallback = null;
        this.tutorialId = tutorialId;
        IsInitialTutorial = isInitialTutorial;
        InBattle = !isInitialTutorial;
        IsTutorial = true;
        IsRun = false;
        Instruction.Load(steps, isResume, Counter);
    }

    /// <summary>Loads a lesson from the developers' table; false without one.</summary>
    public bool LoadLocal(int tutorialId)
    {
        if (localMaster is null)
        {
            Log.Error("Not found local master");
            return false;
        }
        Load(tutorialId, localMaster.StepsOf(tutorialId), false, false);
        return true;
    }

    public void Setup()
    {
        IsTutorial = IsRun = true;
        tutorialSubject = new Subject<InstructionEvent>();
        var attached = Stage.Current.Scenes.Open.SelectMany(scene => scene.Roots).SelectMany(root => root.GetComponentsBelow<InstructionAttachData>());
        foreach (var data in attached.Where(data => data.SceneObject.Tag == AttachTag))
            data.AttachTo(this);
        Instruction.Setup(this);
    }

    /// <summary>Ends the lesson. A new player then chooses a deck, and any other goes home.</summary>
    public void End()
    {
        var wasInitial = IsInitialTutorial;
        Unload();
        if (wasInitial)
            FinishRequest(() => GameEngine.Instance?.StateManager?.ReceiveEvent(new DefaultDeckSelectEvent()));
        else
            BattleManager.Leave(ScreenConst.HOME, StateConst.MENU_STATE);
    }

    /// <summary>A battle has been left, by whatever way. Only the lessons of a new player lead on from one to the next.</summary>
    public void LeaveBattle()
    {
        if (!IsInitialTutorial)
            Unload();
    }

    /// <summary>The game is back at the title without a restart. The next opening asks the server again where the lessons go on.</summary>
    public void Abandon()
    {
        Unload();
        IsInitialLoaded = false;
    }

    /// <summary>Follows the events of one point until the next <see cref="Setup"/>. Those of another class are ignored.</summary>
    public IDisposable EventListener<T>(InstructionPointType pointType, Action<T> callback)
        where T : InstructionEvent
        => tutorialSubject.Subscribe(happened =>
        {
            if (happened.PointType == pointType && happened is T fitting)
                callback(fitting);
        });

    public void AddTutorial(InstructionData step) => Instruction.InstructionList.Add(step);

    /// <summary>The started steps of a type whose values begin with these.</summary>
    public InstructionData[] FindStartTutorial(InstructionType type, params float[] vals) => Find(InstructionState.Started, type, vals);

    public InstructionData[] FindEndTutorial(InstructionType type, params float[] vals) => Find(InstructionState.Ended, type, vals);

    public InstructionButtonData[] FindButton(InstructionType type) => [.. ButtonList.Where(known => known.InstructionType == type && known.Button.Exists())];

    /// <summary>A locked step neither starts nor ends by its triggers.</summary>
    public void LockInstructionId(int id) => lockInstructionId.Add(id);

    public void UnlockInstructionId(int id) => lockInstructionId.Remove(id);

    public bool IsLockInstructionId(int id) => lockInstructionId.Contains(id);

    /// <summary>Keeps the rest of a battle step until the pause step ends.</summary>
    public void SetBattlePauseEventListener(Action callback) => battlePauseCallback = callback;

    public void DispatchBattlePauseEvent()
    {
        var held = battlePauseCallback;
        battlePauseCallback = null;
        held?.Invoke();
    }

    /// <summary>An error dialog has to be answered, whatever the lesson allows; afterwards the lesson holds again.</summary>
    protected override void OnUpdated()
    {
        if (!IsRun || !AreControlsHeld || UIManager.Instance is not { } ui)
            return;
        var mode = ui.FrontDialogManager?.ActiveScreen is null ? UIMode.Secandary : UIMode.Primary;
        if (mode != UIManager.Mode)
            ui.ChangeButtonMode(mode);
    }

    private void Unload()
    {
        IsTutorial = IsRun = false;
        Instruction.Shutdown();
        RemoveSkipButtons();
        IsInitialTutorial = false;
    }

    private InstructionData[] Find(InstructionState state, InstructionType type, float[] vals) =>
        [.. Instruction.InstructionList.Where(step => step.State == state && step.InstructionType == type && step.Matches(vals))];

    /// <summary>How many steps have ended, by the point at which they start.</summary>
    public sealed class InstructionCounter
    {
        private readonly Dictionary<InstructionPointType, int> counter = [];

        public int GetCount(InstructionPointType type) => counter.GetValueOrDefault(type);

        public void CountUp(InstructionPointType type) => counter[type] = GetCount(type) + 1;

        public void Clear() => counter.Clear();
    }
}
