using Engine;

namespace Game.Battle;

/// <summary>Holds a display until its pictures have come. One that never comes must not hold up the battle, so the wait has a limit.</summary>
internal sealed class PictureWait : IWait
{
    private const double LimitSeconds = 3;

    private readonly double deadline = Stage.Current.Clock.UnscaledTime + LimitSeconds;
    private int missing;

    public bool KeepWaiting => missing > 0 && Stage.Current.Clock.UnscaledTime < deadline;

    /// <summary>Waits for one more picture, whose loading calls what is returned.</summary>
    public Action Expect()
    {
        missing++;
        return () => missing--;
    }
}
