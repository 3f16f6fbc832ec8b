using Engine;
using Requests;

namespace Game.Battle;

// The time limits of choices, the heartbeat, and a spectator's wait.
public sealed partial class BattleManager
{
    private const int FirstHeartbeatInterval = 5;

    /// <summary>A choice is not opened for less.</summary>
    private const int LeastSecondsToChoose = 2;

    private readonly PlayTimeCountdown countdown;
    private readonly BattleHeartbeat heartbeat;

    /// <summary>How many heartbeats may go unanswered.</summary>
    [Fill]
    private int heartbeatTimeout = 2;

    /// <summary>Whole seconds that are left for the player's choice; 0 while none has a limit.</summary>
    public ReadOnlyValue<int> PlayTime => countdown.SecondsLeft;

    /// <summary>False in battles against the computer.</summary>
    public bool IsPlayTimeLimit => !BattleConnectManager.IsSolo;

    /// <summary>Counts down a limit that began when the server sent its message.</summary>
    public void StartCountDownPlayTime(DateTime serverTimestamp, int limitSec, Action callback)
    {
        if (IsPlayTimeLimit)
            countdown.Start(serverTimestamp.AddSeconds(limitSec), limitSec, callback);
    }

    public void StartCountDownPlayTime(int limitSec, Action callback) => StartCountDownPlayTime(GameEngine.TimestampTimer.Now, limitSec, callback);

    /// <summary>Whether a limit is over, or as good as over.</summary>
    public bool IsTimeup(DateTime serverTimestamp, int limitSec) =>
        IsPlayTimeLimit && PlayTimeCountdown.WholeSecondsUntil(serverTimestamp.AddSeconds(limitSec)) < LeastSecondsToChoose;

    public void StopCountDownPlayTime() => countdown.Stop();

    /// <summary>Counts anew, as after each of the server's answers. A server that stays silent leads to <see cref="ConfirmRefresh"/>.</summary>
    public void StartHeartbeat(int interval) => heartbeat.Start(interval, heartbeatTimeout, () => ConfirmRefresh(""));

    public void StopHartbeat() => heartbeat.Stop();

    /// <summary>A watched battle has no next message yet: asks again after a while.</summary>
    public void WaitWatching(int milliSec)
    {
        WaitStatus?.SetStatus(WaitState.WaitWacthing);
        Timer.After(milliSec / 1000.0, () => RequestBuilder.Battle?.SimpleMessage(ActionCode.WatchingNextResponse, true, true), this, realTime: true);
    }

    protected override void OnApplicationFocus(bool hasFocus)
    {
        GameLog.Output($"OnApplicationFocus:{hasFocus}");
        BattleUI.Instance?.CountdownEffect.SyncAnimation(PlayTime.Value);
    }
}
