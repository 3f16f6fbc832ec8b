using Engine;

namespace Game.Battle;

/// <summary>Counts the seconds of a choice down by the server's clock. The time is over one tick after it has shown 0.</summary>
internal sealed class PlayTimeCountdown(Component owner)
{
    /// <summary>From here on the HUD calls out each second.</summary>
    private const int LastSeconds = 9;

    private readonly ObservableValue<int> playTime = new(0);
    private Timer? ticks;
    private DateTime endTime;
    private int limitSec;
    private Action? playTimeOutCallback;

    public ReadOnlyValue<int> SecondsLeft => playTime;

    /// <summary>0 for a time that has passed.</summary>
    public static int WholeSecondsUntil(DateTime time) => (int)Math.Clamp((time - GameEngine.TimestampTimer.Now).TotalSeconds, 0, int.MaxValue);

    /// <summary>Takes the place of a countdown that runs, and keeps its rhythm.</summary>
    public void Start(DateTime end, int limit, Action onTimeOut)
    {
        (endTime, limitSec, playTimeOutCallback) = (end, limit, onTimeOut);
        playTime.Value = Math.Max(1, Math.Min(WholeSecondsUntil(endTime), limitSec));
        ticks ??= Timer.Every(1, Tick, owner, realTime: true);
    }

    public void Stop()
    {
        ticks?.Dispose();
        ticks = null;
        playTime.Value = 0;
        BattleUI.Instance?.CountdownEffect.Stop();
    }

    private void Tick()
    {
        if (playTime.Value < 1)
        {
            Stop();
            Log.Info("PlayTimeOut");
            playTimeOutCallback?.Invoke();
            return;
        }

        playTime.Value = Math.Min(WholeSecondsUntil(endTime), limitSec);
        Log.Info($"s{playTime.Value} end:{endTime}, now: {GameEngine.TimestampTimer.Now}");
        if (playTime.Value <= LastSeconds)
            BattleUI.Instance?.CountdownEffect.Play(playTime.Value);
    }
}
