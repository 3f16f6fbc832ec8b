using Brannock.SceneManagement;
using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Brannock.Utility;
using Engine;
using Game.Events;

namespace Game.States;

/// <summary>The flow of the game, from the title to the menu, into battles and back. Whoever wants it to go elsewhere sends an event.</summary>
public sealed class GameStateMachine : Component, IServerMessageListener, IStateHandler<GameStateBase>
{
    private static readonly SoleInstance<GameStateMachine> instance = new("[GameSceneManager]: Multiple scenes detected!");

    private StateMachine<GameStateBase>? stateMachine;

    /// <summary>An address whose screens open once its state has been entered.</summary>
    private ScreenUrl url = ScreenUrl.Empty;

    /// <summary>The templates of the states, each named as its state.</summary>
    [Fill]
    public List<GameStateBase> States { get; set; } = [];

    public bool CanReceiveEvents => true;

    /// <summary>Empty before the first state.</summary>
    public string CurrentStateName => stateMachine?.CurrentStateName ?? "";

    public void Initialize(GameSceneManager? sceneManager)
    {
        stateMachine = new StateMachine<GameStateBase>(this, sceneManager, true);
        stateMachine.OnStateChanged += OnStateChanged;
    }

    public void SetStartState(StateTransition transition) => stateMachine?.SetStartState(transition);

    /// <summary>Hands an event to the present state. Before the first one, nobody hears it.</summary>
    public void ReceiveEvent(StateEventData eventData)
    {
        if (stateMachine is not { IsStarted: true })
            return;
        if (eventData is RequestStateChangeUrl request)
            gotoGameUrl(request.URL);
        stateMachine.ReceiveEvent(eventData);
    }

    /// <summary>The first state that needs a scene; empty when none does.</summary>
    public string GetStateByDefaultScene(string sceneName) => States.Find(state => state.DefaultScene == sceneName)?.Name ?? "";

    public bool HasState(string stateName)
    {
        if (FindTemplate(stateName) is not null)
            return true;
        Log.Error($"[StateMachine]: Could not find state: {stateName}");
        return false;
    }

    public GameStateBase? CreateState(string stateName) => HasState(stateName) ? (GameStateBase)FindTemplate(stateName)!.CopyObject(SceneObject) : null;

    public string GetDefaultScene(string stateName) => FindTemplate(stateName)?.DefaultScene ?? "";

    public void DestroyState(GameStateBase state)
    {
        state.UnloadStateResources();
        state.SceneObject.Destroy();
    }

    protected override void OnCreated() => instance.TryBecome(this);

    protected override void OnUpdated() => stateMachine?.Update();

    private GameStateBase? FindTemplate(string stateName) => States.Find(state => state.Name == stateName);

    private string urlNameToStateName(string urlName) => States.Find(state => state.GameUrlname == urlName)?.Name ?? "";

    private void gotoGameUrl(ScreenUrl address)
    {
        var state = address.ContainsState ? urlNameToStateName(address.StateName) : "";
        if (state.Length > 0 && state != CurrentStateName)
        {
            url = address;
            stateMachine!.ForceChangeState(state, null);
            return;
        }

        if (!address.ContainsScreens || ScreenManager.Main is not { } screens || screens.GotoGameUrl(address, ScreenOption.None))
            return;
        if (Game.Instance?.DefaultURL is { IsEmpty: false } standard && standard != address)
        {
            Log.Warning($"[GameStateMachine]: GameUrl: '{address}' is not valid. Using default...");
            ReceiveEvent(new RequestStateChangeUrl(standard));
        }
        else
        {
            Log.Error($"[GameStateMachine]: Failed to Goto GameUrl: {address}. Default URL is not valid");
        }
    }

    private void OnStateChanged(string oldStateName, GameStateBase newState)
    {
        if (url.IsEmpty)
            return;
        var pending = url;
        url = ScreenUrl.Empty;
        gotoGameUrl(pending);
    }
}
