using Brannock.UI;
using Engine;
using Game.Battle;
using Game.Const;
using Game.Events;
using R3;
using Requests.Http;

namespace Game.Instruction;

/// <summary>Runs the lessons. The game tells it what happens and asks it what the player may do; without a lesson everything is allowed.</summary>
public sealed class InstructionManager : SingletonComponent<InstructionManager>
{
    private readonly Subject<InstructionEvent> tutorialSubject = new();
    private readonly List<InstructionButtonData> buttonList = [];
    private InstructionData[] steps = [];
    private Action? battlePauseCallback;

    public Observable<InstructionEvent> OnTutorialEvent => tutorialSubject;

    /// <summary>Whether a lesson is loaded.</summary>
    public bool IsTutorial { get; private set; }

    /// <summary>Whether the loaded lesson has begun.</summary>
    public bool IsRun { get; private set; }

    /// <summary>Whether the lesson takes place in a battle, which then begins it.</summary>
    public bool InBattle { get; private set; }

    /// <summary>Whether the lessons that run are those of a new player.</summary>
    public bool IsInitialTutorial { get; private set; }

    /// <summary>Whether the game has asked the server in this run which lessons are still to come.</summary>
    public bool IsInitialLoaded { get; set; }

    /// <summary>Begins lessons, and calls back once the server has said which steps they have.</summary>
    public static void StartRequest(int tutorialId, Action? callback, bool isInitialTutorial) =>
        Request(GameUrlBuilder.Tutorial.Start(tutorialId), callback, isInitialTutorial);

    /// <summary>Goes on with lessons that the player has left; see <see cref="StartRequest"/>.</summary>
    public static void ResumeRequest(int tutorialId, Action? callback, bool isInitialTutorial) =>
        Request(GameUrlBuilder.Tutorial.Resume(tutorialId), callback, isInitialTutorial);

    /// <summary>Tells the lessons that run what has happened.</summary>
    public static void DispatchEvent(InstructionEvent instructionEvent)
    {
        if (Instance is { IsRun: true } manager)
            manager.tutorialSubject.OnNext(instructionEvent);
    }

    /// <summary>Whether the player may do this now: always, unless a lesson has disabled the controls and none of its steps allows it.</summary>
    public static bool IsTutorialUICondition(InstructionType type, params float[] vals) =>
        Instance is not { IsRun: true } manager || manager.FindStartTutorial(InstructionType.UIDisabled).Length == 0 || manager.FindStartTutorial(type, vals).Length > 0;

    /// <summary>Lets the steps of a type enable a button.</summary>
    public static void AddButton(InstructionType type, ButtonBase button)
    {
        if (Instance is not { } manager)
            return;
        manager.buttonList.RemoveAll(known => !known.Button.Exists());
        manager.buttonList.Add(new InstructionButtonData(type, button));
    }

    public static InstructionBattleSide GetBattleSide(int playerBattleId) => BattleManager.Instance?.Players.PlayerById(playerBattleId) switch
    {
        null => InstructionBattleSide.None,
        { IsHuman: true } => InstructionBattleSide.Self,
        _ => InstructionBattleSide.Opponent,
    };

    public static float GetBattleSideByFloat(int playerBattleId) => (int)GetBattleSide(playerBattleId);

    /// <summary>The started steps of a type whose values begin with these.</summary>
    public InstructionData[] FindStartTutorial(InstructionType type, params float[] vals) =>
        Array.FindAll(steps, step => step.State == InstructionState.Started && step.InstructionType == type && step.Values.AsSpan().StartsWith(vals));

    public InstructionButtonData[] FindButton(InstructionType type) => [.. buttonList.Where(known => known.InstructionType == type && known.Button.Exists())];

    /// <summary>Keeps the rest of a battle step until the pause step ends.</summary>
    public void SetBattlePauseEventListener(Action callback) => battlePauseCallback = callback;

    public void DispatchBattlePauseEvent()
    {
        var held = battlePauseCallback;
        battlePauseCallback = null;
        held?.Invoke();
    }

    /// <summary>Takes the steps of a lesson; <see cref="Setup"/> begins it.</summary>
    public void Load(InstructionData[] steps, bool isInitialTutorial)
    {
        buttonList.Clear();
        this.steps = steps;
        IsInitialTutorial = isInitialTutorial;
        InBattle = !isInitialTutorial;
        IsTutorial = true;
        IsRun = false;
    }

    /// <summary>Carries the lessons out. Those without steps are over at once, and the menu opens.</summary>
    public void Setup()
    {
        IsRun = IsTutorial;
        if (IsRun)
            return;
        IsInitialTutorial = false;
        GameDatabase.PlayerSettings.FinishTutorial = true;
        GameDatabase.Save();
        GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.MENU_STATE));
    }

    private static void Request(string url, Action? callback, bool isInitialTutorial) => new ApiCall(url).Send(() =>
    {
        if (Instance is { } manager)
            manager.IsInitialTutorial = isInitialTutorial;
        callback?.Invoke();
    });
}
