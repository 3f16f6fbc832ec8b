using System.Numerics;

namespace Game.Battle;

/// <summary>Marks a tile that a skill aims at, and for a moment the one whose unit uses a skill.</summary>
public sealed class TargetSquareBox : TileBox
{
    protected override float GrowSeconds => 1;

    /// <summary>Shows it for some seconds.</summary>
    public void PlayEffectTimer(Action? callback, float interval)
    {
        Show();
        Timer.After(interval, () =>
        {
            Hide();
            callback?.Invoke();
        }, this);
    }

    protected override void BeforeGrowth() => Transform.LocalScale = new Vector3(1, 0, 1);
}
