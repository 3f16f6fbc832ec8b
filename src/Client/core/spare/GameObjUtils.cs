/*
 * Sets the clock scale of whichever stage is current when called.
 */
using Engine;

namespace Brannock.Utility;

public static class GameObjUtils
{
    public static void SetTimeScale(float value) => Stage.Current.Clock.Scale = value;
}
