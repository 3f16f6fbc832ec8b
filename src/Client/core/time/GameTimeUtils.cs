using Engine;

namespace Brannock.Utility;

public static class GameTimeUtils
{
    private const double FrameTimeBudget = 1 / 60.0;

    /// <summary>Whether this frame has run for so long that a loop should rest until the next one.</summary>
    public static bool IsAboveFrameTimeBudget() => Stage.Current.Clock.RealTime - Stage.Current.Clock.FrameStart > FrameTimeBudget;
}
