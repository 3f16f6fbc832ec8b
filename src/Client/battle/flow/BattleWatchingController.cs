namespace Game.Battle;

/// <summary>What a player who watches can do.</summary>
public sealed class BattleWatchingController
{
    public bool IsWatching => BattleConnectManager.IsWatching;

    public bool IsPause { get; private set; }

    public void Pause() => IsPause = true;

    public void Unpause()
    {
        IsPause = false;
        RequestBuilder.Battle?.WatchingUnpause();
    }
}
