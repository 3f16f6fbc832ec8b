using Brannock.Effect;

namespace Game.Battle;

/// <summary>What a player who watches can do.</summary>
public sealed class BattleWatchingController
{
    public bool IsWatching => BattleConnectManager.IsWatching;

    public bool IsReplay => BattleConnectManager.Watching is { IsReplay: true };

    public bool IsPause { get; private set; }

    /// <summary>Whether effects play fast.</summary>
    public bool IsMultiply => EffectManager.IsMultiplyPlay;

    public void Pause() => IsPause = true;

    public void Unpause()
    {
        IsPause = false;
        RequestBuilder.Battle?.WatchingUnpause();
    }
}
