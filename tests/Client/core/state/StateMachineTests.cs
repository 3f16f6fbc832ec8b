/*
 * Drives StateMachine through hand-operated doubles, so that a test can stop a change at any stage
 * and look at it. A test sets Next on the current Place and calls Update; where a loading screen
 * is wanted, Curtain.Cover starts the scene load, Places.EnterScene finishes it and Curtain.Leave
 * ends the transition. States and scene requests write to the one list Places.Heard, so the text
 * from Take shows the order of calls across them. Curtains must be made before a machine that is
 * to use loading screens, because it sets up the TransitionManager.
 */
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Brannock.Transitions;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class StateMachineTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no stage, log or list of
    /// heard calls is carried over.
    /// </summary>
    private readonly SteppedStage stage = new();
    private readonly LogLines log = new();
    private readonly Places places = new();

    public void Dispose()
    {
        log.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void AStateChangesWithinOneUpdateWhereNothingMustBeLoaded()
    {
        var machine = new StateMachine<Place>(places);
        machine.OnStateChanged += (old, place) => places.Heard.Add($"{old}>{place.Name}");
        // With no state yet, neither Update nor an event may do anything: the text taken below
        // begins with Draw.
        machine.Update();
        machine.ReceiveEvent(new StateEventData(1));
        Assert.Equal(("", false), (machine.CurrentStateName, machine.IsStarted));

        machine.SetStartState(new StateTransition("Draw", new Cards(5)));
        // A machine that has a state ignores another start state, which is why no "+Ignored" is
        // heard.
        machine.SetStartState(new StateTransition("Ignored", null));
        machine.ReceiveEvent(new StateEventData(7));
        machine.CurrentState!.Next = new StateTransition("Attack", null);
        machine.Update();
        // The old state exits before the new one enters, and listeners are told last. The first
        // change has an empty old name, hence ">Draw".
        Assert.Equal("+Draw 5, >Draw, Draw:7, -Draw, +Attack, Draw>Attack", places.Take());

        // A phase that does not exist leaves none, until an event starts the next.
        machine.CurrentState.Next = new StateTransition("None", null);
        // CreateState returns null for "None". Attack is still left, as the "-Attack" below shows,
        // and the machine then counts as not started.
        machine.Update();
        Assert.False(machine.IsStarted);
        machine.SetStartState(new StateTransition("Draw", null));
        Assert.Equal("-Attack, +Draw, >Draw", places.Take());
    }

    [Fact]
    public void ScenesAndStatesChangeBehindTheLoadingScreen()
    {
        var curtain = new Curtains();
        var machine = new StateMachine<Place>(places, places, true);
        // The third argument, true, makes the change without a loading screen, so Menu is there at
        // once.
        machine.SetStartState(new StateTransition("Menu", null, true));
        var menu = machine.CurrentState!;
        menu.Next = new StateTransition("Battle", null);
        machine.Update();
        // A second Update while the screen has not yet covered must start nothing more, and no
        // scene is loaded before Cover.
        machine.Update();
        Assert.Equal("+Menu", places.Take());

        curtain.Current!.Cover();
        Assert.Equal("load BattleScene", places.Take());
        // The states change places only once the scene has been entered: Menu exits after the
        // scene is let in, not when the load begins.
        places.EnterScene();
        Assert.Equal("let in BattleScene, -Menu, +Battle", places.Take());
        var battle = machine.CurrentState!;
        battle.Next = new StateTransition("Menu", null);
        // Battle already names its next state but is not done. The screen must stay untriggered,
        // and the next change must wait for it.
        machine.Update();
        stage.Pass(1);
        Assert.Equal((false, "Battle"), (curtain.Current.IsTriggered, machine.CurrentStateName));

        battle.IsDone = true;
        stage.Pass(1);
        machine.Update();
        Assert.Equal((true, "Battle"), (curtain.Current.IsTriggered, machine.CurrentStateName));
        // Done only triggers the screen. The transition lasts until the curtain has left, and only
        // the following Update takes up Battle's wish.
        curtain.Current.Leave();
        machine.Update();
        // Current now gives a new curtain: IsTriggered is never set back to false, so the one that
        // left could not pass here.
        Assert.False(curtain.Current!.IsTriggered);
        Assert.Same(battle.Next, machine.CurrentTransition);
    }

    /// <summary>How far a change to the battle has come when something sends the player home, and what that costs.</summary>
    [Theory]
    [InlineData("asked", "-Menu, +Home")]
    [InlineData("covered", "load BattleScene, -Menu, +Home")]
    [InlineData("entering", "load BattleScene, let in BattleScene, -Menu, +Battle, load MenuScene, let in MenuScene, -Battle, +Home")]
    [InlineData("entered", "load BattleScene, let in BattleScene, -Menu, +Battle, load MenuScene, let in MenuScene, -Battle, +Home")]
    [InlineData("leaving", "load BattleScene, let in BattleScene, -Menu, +Battle, load MenuScene, let in MenuScene, -Battle, +Home")]
    [InlineData("triggered by hand", "load BattleScene, let in BattleScene, -Menu, +Battle, load MenuScene, let in MenuScene, -Battle, +Home")]
    public void AForcedChangeAlwaysArrives(string moment, string expected)
    {
        var curtain = new Curtains();
        var machine = new StateMachine<Place>(places, places, true);
        machine.SetStartState(new StateTransition("Menu", null, true));
        places.Take();
        // With WaitForTrigger the screen waits for a trigger that this test never gives, and the
        // forced change has to get past that too.
        machine.CurrentState!.Next = new StateTransition("Battle", null, moment == "triggered by hand" ? new TransitionSettings().WaitForTrigger() : null);
        machine.Update();
        // Until the scene is let in, the change to Battle can be dropped: Home shares MenuScene,
        // which is still active, so nothing more is loaded. From "entering" on, Battle arrives
        // first, and MenuScene has to be loaded again.
        if (moment != "asked")
            curtain.Current!.Cover();
        // LetIn alone leaves the request let in but not complete, with MenuScene still the active
        // scene.
        if (moment == "entering")
            places.LetIn();
        else if (moment is not ("asked" or "covered"))
            places.EnterScene();
        if (moment == "leaving")
            machine.CurrentState!.IsDone = true;
        stage.Pass(1);

        machine.ForceChangeState("Home", null);
        // Each round offers whatever the machine may be waiting for: an update, a covered screen,
        // an entered scene and a curtain that leaves. Only Home is marked done here, so a Battle
        // that is not done must not hold the forced change up.
        for (var i = 0; i < 5; i++)
        {
            machine.Update();
            stage.Pass(1);
            curtain.Current?.Cover();
            places.EnterScene();
            if (machine.CurrentStateName == "Home")
                machine.CurrentState!.IsDone = true;
            stage.Pass(1);
            if (curtain.Current is { IsTriggered: true } going)
                going.Leave();
        }

        // Arriving is not enough: no transition may be left over, in the machine or in the
        // TransitionManager.
        Assert.Equal(expected, places.Take());
        Assert.Equal(("Home", null, false), (machine.CurrentStateName, machine.CurrentTransition, TransitionManager.Instance!.IsTransitioning));
    }

    /// <summary>
    /// The names fail at different points: GetDefaultScene has no scene for the first, LoadScene
    /// returns null for the second, and the third gets a request that reports an error.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("Nowhere")]
    [InlineData("Broken")]
    public void AWayThatDoesNotExistLeavesThePlayerWhereHeWas(string name)
    {
        var curtain = new Curtains();
        var machine = new StateMachine<Place>(places, places, true);
        machine.SetStartState(new StateTransition("Menu", null, true));
        machine.CurrentState!.Next = new StateTransition(name, null);
        machine.Update();
        curtain.Current!.Cover();
        machine.Update();
        // After a failure the screen must be triggered, or the player would stay behind it.
        Assert.True(curtain.Current.IsTriggered);
        curtain.Current.Leave();
        machine.Update();
        // Menu's Next still holds the failed transition, yet the last Update has not begun it
        // again. A new transition object, as below, is followed.
        Assert.Equal((null, "Menu"), (curtain.Current, machine.CurrentStateName));

        machine.CurrentState.Next = new StateTransition("Home", null, true);
        machine.Update();
        Assert.Equal("Home", machine.CurrentStateName);
    }

    [Fact]
    public void AnothersLoadingScreenIsWaitedForUnlessNoneIsWanted()
    {
        _ = new Curtains();
        var machine = new StateMachine<Place>(places);
        // This screen belongs to no state machine and stays up, since nothing triggers it.
        TransitionManager.Instance!.CreateLoadingScreenTransition(new TransitionSettings().WaitForTrigger());
        machine.SetStartState(new StateTransition("Menu", null));
        machine.CurrentState!.Next = new StateTransition("Home", null);
        machine.Update();
        Assert.Equal("Menu", machine.CurrentStateName);
        // The same change with true as third argument needs no screen, so it does not wait for the
        // other one.
        machine.CurrentState.Next = new StateTransition("Home", null, true);
        machine.Update();
        Assert.Equal("Home", machine.CurrentStateName);
    }

    private sealed class Cards(int count) : StateData
    {
        public int Count => count;
    }

    /// <summary>A state that wants what a test tells it.</summary>
    private sealed class Place(string name, List<string> heard) : IStateBase
    {
        public string Name => name;

        public SceneObject StateObject => throw new NotSupportedException();

        public bool IsDone { get; set; }

        public StateTransition? Next { get; set; }

        /// <summary>
        /// Data that is null leaves only the name, as Trim removes the space: "+Menu", but "+Draw
        /// 5" with Cards(5).
        /// </summary>
        public void Initialize(StateData? data) => heard.Add($"+{name} {StateData.ConvertTo<Cards>(data)?.Count}".Trim());

        public void OnExit() => heard.Add($"-{name}");

        public void OnEvent(StateEventData eventData) => heard.Add($"{name}:{eventData.EventType}");

        public StateTransition? NextState() => Next;
    }

    /// <summary>Makes states, and lets scenes in when a test says so.</summary>
    private sealed class Places : IStateHandler<Place>, ISceneManager
    {
        /// <summary>
        /// Requests whose scene has not been entered. One that the machine declines to let in stays
        /// here.
        /// </summary>
        private readonly List<SceneRequest> requests = [];

        /// <summary>
        /// Shared with each Place and SceneRequest made here, which gives one timeline for all of
        /// them.
        /// </summary>
        public List<string> Heard { get; } = [];

        public string ActiveScene { get; private set; } = "MenuScene";

        public string Take()
        {
            var text = string.Join(", ", Heard);
            Heard.Clear();
            return text;
        }

        public Place? CreateState(string stateName) => stateName == "None" ? null : new Place(stateName, Heard);

        /// <summary>
        /// Menu and Home share a scene, so going from one to the other needs no load. Names without
        /// a scene, such as Draw, are used with machines that have no scene manager.
        /// </summary>
        public string? GetDefaultScene(string stateName) => stateName switch
        {
            "Menu" or "Home" => "MenuScene",
            "Battle" or "Nowhere" or "Broken" => stateName + "Scene",
            _ => null,
        };

        public void DestroyState(Place state)
        {
        }

        public ISceneLoadRequest? LoadScene(string sceneName, Action<ISceneLoadRequest> onComplete, Action<ISceneLoadRequest> onActivationRequired)
        {
            if (sceneName == "NowhereScene")
                return null;
            Heard.Add($"load {sceneName}");
            requests.Add(new SceneRequest(sceneName, Heard, onComplete, onActivationRequired));
            return requests[^1];
        }

        /// <summary>
        /// Only asks. The request counts as let in when the machine answers with
        /// TriggerSceneChange.
        /// </summary>
        public void LetIn() => requests.ForEach(request => request.OnActivationRequired(request));

        public void EnterScene()
        {
            LetIn();
            // ToList takes a copy, because the loop removes from requests. ActiveScene is set
            // before OnComplete so that the callback finds the new scene active.
            foreach (var request in requests.Where(request => request.IsLetIn).ToList())
            {
                requests.Remove(request);
                ActiveScene = request.Name;
                request.OnComplete(request);
            }
        }
    }

    private sealed class SceneRequest(string name, List<string> heard, Action<ISceneLoadRequest> onComplete, Action<ISceneLoadRequest> onActivationRequired)
        : ISceneLoadRequest
    {
        public string Name => name;

        public Action<ISceneLoadRequest> OnComplete => onComplete;

        public Action<ISceneLoadRequest> OnActivationRequired => onActivationRequired;

        public bool IsLetIn { get; private set; }

        /// <summary>
        /// A broken scene is done at once, with an error. A good one never reports IsDone, so its
        /// end is known only through OnComplete.
        /// </summary>
        public bool IsError => name == "BrokenScene";

        public bool IsDone => IsError;

        public float Progress => 0.9f;

        public void TriggerSceneChange()
        {
            // The machine may be asked repeatedly, by LetIn and then EnterScene, but the scene is
            // noted once.
            if (!IsLetIn)
                heard.Add($"let in {name}");
            IsLetIn = true;
        }
    }

    /// <summary>The game's own loading screens, with one that comes and goes by hand.</summary>
    private sealed class Curtains
    {
        private readonly ScreenManager screens = new SceneObject("LoadingScreens").AddComponent<ScreenManager>();

        public Curtains()
        {
            var template = SceneObject.CreateTemplate("LoadingScreen");
            template.AddComponent<Curtain>();
            Stage.Current.Frame();
            screens.AddExternalScreenTemplate(template);
            new SceneObject("Transitions").AddComponent<TransitionManager>().TransitionScreenManager = screens;
        }

        /// <summary>
        /// Null when no transition is running, whatever screen the manager holds.
        /// </summary>
        public Curtain? Current => TransitionManager.Instance!.IsTransitioning ? (Curtain?)screens.ActiveScreen : null;
    }

    private sealed class Curtain : ScreenBase, ITransitionObject
    {
        private ITransitionSettingsInternal? settings;
        private Action? gone;
        private bool hasCovered;

        public LoadingProgress? LoadingProgress => settings?.ProgressQueue;

        public bool IsTriggered { get; private set; }

        public void OnTriggered() => IsTriggered = true;

        public void OnInitializeTransition(ITransitionSettingsInternal transitionSettings) => settings = transitionSettings;

        public void SetProgressQueue(LoadingProgress? progress)
        {
        }

        public void UpdateLoadingScreenSettings(IReadOnlyList<LoadingScreenSettings> pages)
        {
        }

        public void OnTransitionComplete(Action callback) => gone += callback;

        /// <summary>
        /// Plays the end of the entry animation. The flag is set before the callbacks run, so they
        /// run once however often a test calls this. OnInitializeTransition must have come first.
        /// </summary>
        public void Cover()
        {
            if (hasCovered)
                return;
            hasCovered = true;
            foreach (var callback in settings!.OnEnterComplete)
                callback();
        }

        /// <summary>
        /// Closes the screen before telling anyone, then calls those registered through
        /// OnTransitionComplete and last the exit callbacks of the settings. At least one callback
        /// must be registered, or gone is null.
        /// </summary>
        public void Leave()
        {
            ScreenManager.CloseScreen(this);
            gone!();
            foreach (var callback in settings!.OnExitComplete)
                callback();
        }
    }
}
