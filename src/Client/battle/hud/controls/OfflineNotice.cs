using Engine;
using R3;

namespace Game.Battle;

/// <summary>Says that the opponent has lost the connection, and how long the battle still waits for them.</summary>
public sealed class OfflineNotice : Component
{
    [Fill] private Label words;

    private DateTime end;
    private int shownSeconds = -1;

    protected override void OnStarted() => BattleManager.Instance!.Players.Opponent.Online
        .Subscribe(_ => end = GameEngine.TimestampTimer.Now.AddSeconds(BattleSettings.Instance!.LimitSecReturn)).AddTo(this);

    protected override void OnUpdated()
    {
        var seconds = PlayTimeCountdown.WholeSecondsUntil(end);
        if (seconds != shownSeconds)
            words.Text = Localization.Format("Battle/wait_offline", shownSeconds = seconds);
    }
}
