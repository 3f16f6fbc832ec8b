using Brannock.UI;

namespace Game.Battle;

/// <summary>Lets a spectator change between the normal speed and the fast one.</summary>
public sealed class WatchingMultiplyPlayButton : ButtonBase
{
    public event Action? MultiplyCallback;

    public event Action? UnmultiplyCallback;

    protected override void onStart()
    {
        base.onStart();
        SetSwitchCallback(() => (BattleManager.Instance!.Watching.IsMultiply ? UnmultiplyCallback : MultiplyCallback)?.Invoke());
    }
}
