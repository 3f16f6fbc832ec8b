using System.Numerics;

namespace Game.Battle;

/// <summary>Marks a tile that a skill aims at, and for a moment the one whose unit uses a skill.</summary>
public sealed class TargetSquareBox : TileBox
{
    private bool isForMoment;

    protected override float GrowSeconds => 1;

    public override void Show()
    {
        isForMoment = false;
        base.Show();
    }

    /// <summary>Shows it for some seconds, and on when it is shown for a target in the meantime.</summary>
    public void PlayEffectTimer(Action? callback, float interval)
    {
        Show();
        isForMoment = true;
        Timer.After(interval, () =>
        {
            if (isForMoment)
                Hide();
            callback?.Invoke();
        }, this);
    }

    protected override void BeforeGrowth() => Transform.LocalScale = new Vector3(1, 0, 1);
}
