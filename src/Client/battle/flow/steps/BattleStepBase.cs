using System.Globalization;
using Engine;
using Game.Events;
using Game.Instruction;
using Requests;

namespace Game.Battle;

/// <summary>
/// Plays one message of the server: it writes the message's values into the battle, shows them, takes the player's choice where one is asked for,
/// and answers exactly once. A step is a queue of works, each of which says when the next may run; after the last one it ends.
/// </summary>
public abstract class BattleStepBase(BattleEventData eventData)
{
    private readonly Queue<Work> commandQueue = new();

    /// <summary>Counts the works that have run. What an earlier one has left behind tells by it that it is too late.</summary>
    private int workNumber;

    private bool isBegun;

    /// <param name="next">Goes on. It may be called late or twice: only its first call counts, and only while the work is the running one.</param>
    protected delegate void Work(Action next);

    public GameBattleEvent Kind => eventData.BattleEventCode;

    /// <summary>Whether nothing more is to be done: it has been answered, or the battle has gone on without its answer.</summary>
    public bool IsEnd { get; private set; }

    protected static BattleUI Hud => BattleUI.Instance!;

    protected BattleManager Battle { get; } = BattleManager.Instance!;

    protected ActionCode SendActionCode => eventData.SendActionCode;

    /// <summary>What the other player is doing while the server holds this step's answer.</summary>
    protected virtual WaitState WaitsFor => WaitState.WaitEffect;

    protected IBattlePlayer selfPlayer => Battle.Players.Self;

    protected IBattlePlayer opponentPlayer => Battle.Players.Opponent;

    protected PlayerArea selfArea => Battle.BattleArea.MyArea;

    protected PlayerArea opponentArea => Battle.BattleArea.OpponentArea;

    private bool IsRunning => isBegun && !IsEnd;

    /// <summary>Does nothing for a step that has begun or ended.</summary>
    public void Begin()
    {
        if (isBegun || IsEnd)
            return;
        isBegun = true;
        Battle.WaitStatus!.ClearStatus();
        OnBegin();
        nextWork();
    }

    /// <summary>Answers the server, unless the step has ended already.</summary>
    /// <param name="stepEvent">The player's choice, where it comes from a control.</param>
    public void End(BattleEventBase? stepEvent)
    {
        if (!IsRunning)
            return;
        Abandon();
        Battle.WaitStatus!.SetStatus(WaitState.WaitEffect | WaitState.SelfConnecting);
        Battle.OnStepEnded(this);
        Answer(stepEvent);
    }

    /// <summary>The server has the answer of a player, and waits for the other's.</summary>
    public void Wait(BattleStepWaitEventData waitEvent)
    {
        if (!Battle.Players.IsSelf(waitEvent.ActionUserId))
            return;
        if (!isBegun)
            ShowEarlierAnswer();
        Abandon();
        Battle.WaitStatus!.SetStatus(WaitsFor);
        Battle.WaitStatus.RemoveStatus(WaitState.SelfConnecting);
    }

    /// <summary>Ends without an answer.</summary>
    public void Abandon()
    {
        var wasRunning = IsRunning;
        IsEnd = true;
        if (wasRunning)
            CloseInput();
    }

    /// <summary>Called every frame.</summary>
    public virtual void Update()
    {
    }

    /// <summary>Starts presentations side by side, and goes on when all have ended.</summary>
    protected static void RunTogether(IEnumerable<Work> works, Action next)
    {
        var playing = 1;
        foreach (var work in works)
        {
            playing++;
            work(OnEnded);
        }

        OnEnded();

        void OnEnded()
        {
            if (--playing == 0)
                next();
        }
    }

    protected static Work PhaseDisplay(string effectName) => next => Hud.PlayPhaseDisplayEffect(effectName, next);

    /// <summary>A work that is done as soon as it has run.</summary>
    protected static Work AtOnce(Action action) => next =>
    {
        action();
        next();
    };

    /// <summary>Shows one of the buttons that confirm a choice, with nothing left of its last use.</summary>
    protected static void ShowButton(BattleButton button, Action onClick)
    {
        button.RemoveAllClickCallback();
        Hud.SetupBattleButton(button, onClick.Invoke);
    }

    /// <summary>Lets a lesson hold the battle here for as long as it likes.</summary>
    protected static void instructionBattlePause(Action next)
    {
        if (InstructionManager.Instance is { IsRun: true } lessons && lessons.FindStartTutorial(InstructionType.BattlePause).Length > 0)
            lessons.SetBattlePauseEventListener(next);
        else
            next();
    }

    /// <summary>Reads the message and registers the works. Without any the step is answered at once.</summary>
    protected abstract void OnBegin();

    protected abstract void Answer(BattleEventBase? stepEvent);

    /// <summary>The player has answered before they left the battle and came back. What of it the board does not show by itself is shown here.</summary>
    protected virtual void ShowEarlierAnswer()
    {
    }

    /// <summary>Takes back whatever was opened for the player's choice, however the step has ended.</summary>
    protected virtual void CloseInput()
    {
    }

    protected void registerWork(params ReadOnlySpan<Work> works)
    {
        foreach (var work in works)
            commandQueue.Enqueue(work);
    }

    /// <summary>Leaves the running work, done or not, for the next one.</summary>
    protected void nextWork()
    {
        if (!IsRunning)
            return;
        workNumber++;
        if (commandQueue.TryDequeue(out var work))
            work(InThisWork(nextWork));
        else
            End(null);
    }

    /// <summary>A callback that does nothing once the running work has been left.</summary>
    protected Action InThisWork(Action action)
    {
        var number = workNumber;
        return () =>
        {
            if (IsRunning && number == workNumber)
                action();
        };
    }

    protected void ReachCheckPoint(InstructionPointType point) => InstructionManager.DispatchEvent(new InstructionBattleCheckPointEvent(point, Battle.Turn.Value));

    /// <summary>The message; an empty one where it is of another kind.</summary>
    protected T getData<T>()
        where T : ReceiveBaseData, new()
        => eventData.GetData<T>() ?? new T();

    protected IBattlePlayer? getPlyaer(int playerId) => Battle.Players.PlayerById(playerId);

    protected PlayerArea? getArea(int playerId) => Battle.BattleArea.GetPlayerArea(playerId);

    /// <summary>The entries of a message's map by player, in its order. One that names nobody is logged and left out.</summary>
    protected IEnumerable<(IBattlePlayer Player, PlayerArea Area, T Record)> ByPlayer<T>(Dictionary<string, T?>? records)
    {
        foreach (var (key, record) in records ?? [])
        {
            if (!int.TryParse(key, CultureInfo.InvariantCulture, out var id) || getPlyaer(id) is not { } player)
                Log.Error("ユーザーが存在しません");
            else if (record is not null)
                yield return (player, getArea(id)!, record);
        }
    }
}
