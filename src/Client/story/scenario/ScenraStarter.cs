using System.Collections;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.UI;
using Engine;
using Game.Instruction;

/// <summary>
/// Plays the scenarios that were queued, one after another, and then starts the first queued battle or says that it has finished.
/// Meanwhile the scenarios have the game's screen and sound.
/// </summary>
public sealed partial class ScenraStarter : Component
{
    private readonly List<string> scenarioQueue = [];
    private readonly List<int> battleQueue = [];

    [Fill] private ScenarioPlayer _engine;
    [Fill] private bool useSkipButton = true;
    [Fill] private ButtonBase skipButton;

    /// <summary>The scenario that a skip plays.</summary>
    [Fill] private string skipSheetName = "", skipLabelName = "";

    [Fill] private string[] testingScenarioList = [];

    /// <summary>The scenario parameter that gets the player's name.</summary>
    [Fill] private string userNameLabel = "";

    private bool isSkipped;
    private bool isSkipButtonEnabled = true;
    private bool isAfterVideo;
    private bool isTutorial;
    private bool isTutorialInBattle;
    private int scenarioId;

    /// <summary>A queue has played out, and no battle follows.</summary>
    public static event Action? Delegate_OnScenarioFinished;

    public ScenarioPlayer Engine => _engine;

    public int ScenarioQueueCount => scenarioQueue.Count;

    public int BattleQueueCount => battleQueue.Count;

    public bool IsPlaying
    {
        get;
        private set => Stage.Current.Service<ScreenKeys>().Scene = (field = value) ? _engine : null;
    }

    private string SkipScenarioLabel => KeyOf(skipSheetName, skipLabelName);

    /// <summary>Plays a step of the tutorial, which hears of its pages and its end.</summary>
    public void StartScenario(int scenarioId, string sheet, bool isTutorialInBattle)
    {
        isTutorial = true;
        if (isTutorialInBattle)
            isSkipButtonEnabled = false;
        this.scenarioId = scenarioId;
        AddScenarioQueue(sheet, $"Step{scenarioId}");
        PlayScenarioQueue(false, isTutorialInBattle);
    }

    public void AddScenarioQueue(string? sheet, string? label)
    {
        scenarioQueue.Add(KeyOf(sheet, label));
        GameLog.Output(scenarioQueue[^1]);
    }

    public void AddBattleQueue(int battleScenarioId)
    {
        battleQueue.Add(battleScenarioId);
        GameLog.Output("Battle ID = " + battleScenarioId);
    }

    /// <summary>Forgets what was queued and never played.</summary>
    public void ClearQueues()
    {
        battleQueue.Clear();
        if (!IsPlaying)
            scenarioQueue.Clear();
    }

    /// <summary>A queue that plays already just goes on, into what was added to it.</summary>
    public void PlayScenarioQueue(bool isAfterVideo = false, bool isTutorialInBattle = false)
    {
        if (scenarioQueue.Count == 0)
        {
            GameLog.Output("You have to set the queue first.");
            return;
        }

        if (IsPlaying)
            return;
        (this.isAfterVideo, this.isTutorialInBattle) = (isAfterVideo, isTutorialInBattle);
        StartTask(PlayQueue());
    }

    /// <summary>Plays the queue; one without scenarios goes straight on to its battle or its end.</summary>
    public void PlayWhatIsQueued(bool isAfterVideo = false)
    {
        if (scenarioQueue.Count > 0)
            PlayScenarioQueue(isAfterVideo);
        else
            StartBattleOrFinish();
    }

    public void PlayScenario(string key)
    {
        scenarioQueue.Add(key);
        PlayScenarioQueue();
    }

    public void PlayTesingScenario()
    {
        scenarioQueue.AddRange(testingScenarioList);
        PlayScenarioQueue();
    }

    /// <summary>Whether the next queue has a skip button.</summary>
    public void SetSkipEnabled(bool isEnabled) => isSkipButtonEnabled = isEnabled;

    public void EndScenario() => _engine.EndScenario();

    public void ResumeScenario() => _engine.ResumeScenario();

    public void OnClickSkipButton()
    {
        if (SkipScenarioLabel.Length == 0)
            return;
        skipButton.SetActive(false);
        if (scenarioQueue.Count == 1)
            scenarioQueue.Add(SkipScenarioLabel);
        SetScenarioSkipEnabled();
    }

    /// <summary>Ends the scenario that plays at its next frame.</summary>
    public void SetScenarioSkipEnabled() => isSkipped = true;

    protected override void OnStarted() => SafeAreaLayout.SetTopPosY(skipButton.Transform, 0);

    protected override void OnUpdated()
    {
        if (IsPlaying && ScreenKeys.WasEnterPressedBelowDialogs())
            _engine.TurnPage();
    }

    /// <summary>Whoever ends the player in the middle of a scenario gets the game back as it was.</summary>
    protected override void OnDestroyed()
    {
        IsPlaying = false;
        GiveGameBack();
    }

    private static string KeyOf(string? sheet, string? label) => string.IsNullOrEmpty(sheet) || string.IsNullOrEmpty(label) ? "" : ScenarioBook.KeyOf(sheet, label);

    private IEnumerator PlayQueue()
    {
        IsPlaying = true;
        TakeGameOver();
        if (userNameLabel.Length > 0)
            _engine.SetParameter(userNameLabel, GameDatabase.Player.Name);
        if (isTutorial)
            _engine.PageEnded.Add(page => InstructionManager.DispatchEvent(new InstructionScenraPageEvent(scenarioId, page)));

        for (; scenarioQueue.Count > 0; scenarioQueue.RemoveAt(0))
        {
            var key = scenarioQueue[0];
            skipButton.SetActive(useSkipButton && isSkipButtonEnabled && key != SkipScenarioLabel);
            GameLog.Output($"Start {key}");
            _engine.StartScenario(key);
            yield return Wait.Until(() => _engine.IsEndScenario || isSkipped);
            isSkipped = false;
            GameLog.Output($"End {key}");
        }

        _engine.EndScenario();
        skipButton.SetActive(false);
        IsPlaying = false;
        if (isTutorial)
            InstructionManager.DispatchEvent(new InstructionScenraEndEvent(scenarioId));

        // The tutorial's next step may be another scenario, which keeps the screen.
        if (IsPlaying || !this.Exists())
            yield break;
        isSkipButtonEnabled = true;
        GiveGameBack();
        StartBattleOrFinish();
    }

    private void StartBattleOrFinish()
    {
        if (battleQueue is not [var battle, ..])
        {
            Delegate_OnScenarioFinished?.Invoke();
            return;
        }

        // The player chooses a deck first, and a film before the scenarios has left the game silent.
        SoundManager.Instance?.FadeInBGM(0, bgmFadingDuration);
        GameLog.Output("バトル開始 [{0}]", [battle]);
        battleQueue.RemoveAt(0);
        BattleConnectManager.Solo.Connect(battle, onGivenUp: () =>
        {
            battleQueue.Clear();
            StartBattleOrFinish();
        });
    }
}
