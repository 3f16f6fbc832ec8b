using Brannock.Effect;
using Engine;

namespace Game.Battle;

/// <summary>Whether the battle is only watched, and a spectator's two controls: the pause and fast play.</summary>
public sealed class BattleWatchingController : Component
{
    [Fill] public WatchingPlayAndPauseButton PlayAndPauseButton;

    /// <summary>The first is shown during fast play, the second otherwise.</summary>
    [Fill] public WatchingMultiplyPlayButton MultiplyPlayButton, DisabledMultiplyPlayButton;

    /// <summary>Also true for a replay. It stays so after the connection has been left.</summary>
    public bool IsWatching { get; private set; }

    public bool IsReplay { get; private set; }

    /// <summary>Whether others are fighting the battle just now: what one side hides from the other stays hidden, and both go by their names.</summary>
    public bool IsLive => IsWatching && !IsReplay;

    public bool IsPause { get; private set; }

    public bool IsMultiply => EffectManager.IsMultiplyPlay;

    public void Initialize()
    {
        IsWatching = BattleConnectManager.Watching.IsWatching;
        IsReplay = BattleConnectManager.Watching.IsReplay;
        PlayAndPauseButton.SetActive(IsWatching);
        SetMultiplyPlay(false);
        PlayAndPauseButton.PauseCallback += Pause;
        PlayAndPauseButton.UnpauseCallback += Unpause;
        foreach (var button in new[] { MultiplyPlayButton, DisabledMultiplyPlayButton })
        {
            button.MultiplyCallback += MultiplyPlay;
            button.UnmultiplyCallback += UnmultiplyPlay;
        }
    }

    /// <summary>The step that plays goes on to its end, but the next one is not asked for.</summary>
    public void Pause()
    {
        IsPause = true;
        BattleManager.Instance?.WaitStatus?.SetStatus(WaitState.PauseWacthing);
    }

    public void Unpause()
    {
        IsPause = false;
        RequestBuilder.Battle?.WatchingUnpause();
        BattleManager.Instance?.WaitStatus?.RemoveStatus(WaitState.PauseWacthing);
    }

    public void MultiplyPlay() => SetMultiplyPlay(true);

    public void UnmultiplyPlay() => SetMultiplyPlay(false);

    // Effects outside of battles play at their own speed.
    protected override void OnDestroyed() => EffectManager.SetMultiplyPlay(false);

    private void SetMultiplyPlay(bool isFast)
    {
        EffectManager.SetMultiplyPlay(isFast);
        MultiplyPlayButton.SetActive(IsWatching && isFast);
        DisabledMultiplyPlayButton.SetActive(IsWatching && !isFast);
    }
}
