using Engine;
using R3;

namespace Game.Battle;

/// <summary>What the battle waits for, and the HUD's notices of it. The large ones come only after a while, so that a short wait shows nothing.</summary>
public sealed class BattleWaitStatus
{
    private const float SHOW_DELAY_SEC = 1;

    private readonly ObservableValue<WaitState> status = new(WaitState.None);
    private readonly BattleManager battle;
    private readonly BattleUI hud;
    private Timer? delay;

    public BattleWaitStatus(BattleManager battle, BattleUI hud)
    {
        this.battle = battle;
        this.hud = hud;
        status.Subscribe(_ => OnChanged()).AddTo(battle);
        battle.Players.Opponent.Online.Subscribe(OnOpponentOnline).AddTo(battle);
    }

    public ReadOnlyValue<WaitState> CurrentStatus => status;

    private bool IsLongWait => delay is { IsRunning: false };

    public void SetStatus(WaitState states) => status.Value |= states;

    public void RemoveStatus(WaitState states) => status.Value &= ~states;

    /// <summary>An opponent who is away stays so, and a spectator's pause goes on.</summary>
    public void ClearStatus() => status.Value &= WaitState.OfflineOpponent | WaitState.PauseWacthing;

    private void OnOpponentOnline(bool isOnline)
    {
        if (isOnline)
            RemoveStatus(WaitState.OfflineOpponent);
        else
            SetStatus(WaitState.OfflineOpponent);
    }

    private void OnChanged()
    {
        if (Has(WaitState.WaitEffect | WaitState.WaitOperation))
        {
            delay ??= Timer.After(SHOW_DELAY_SEC, Show, battle);
        }
        else
        {
            delay?.Dispose();
            delay = null;
        }

        Show();
    }

    private void Show()
    {
        // What a spectator is told, and an opponent who has gone, say more than the wait for a step.
        var isPaused = Has(WaitState.PauseWacthing);
        var isForStep = !Has(WaitState.PauseWacthing | WaitState.WaitWacthing | WaitState.OfflineOpponent);
        var isForChoice = isForStep && Has(WaitState.WaitOperation);
        var isForEffect = isForStep && !isForChoice && Has(WaitState.WaitEffect);

        hud.SelfConnecintg.SetActive(!isPaused && Has(WaitState.SelfConnecting));
        hud.WatchingPauseDisplay.SetActive(isPaused);
        hud.WatchingWaitDisplay.SetActive(!isPaused && Has(WaitState.WaitWacthing));
        hud.OpponentOfflineDisplay.SetActive(Has(WaitState.OfflineOpponent));
        hud.OpponentConnecintg.SetActive(isForEffect);
        hud.EffectWaitDisplay.SetActive(isForEffect && IsLongWait);
        if (isForChoice && IsLongWait)
            hud.ShowWaitDisplay();
        else
            hud.HideWaitDisplay();
    }

    /// <summary>Whether one of these is set. A battle that has ended waits for nothing.</summary>
    private bool Has(WaitState states) => !battle.IsBattleEnd && (status.Value & states) != 0;
}
