/*
 * Logs the first touch's pressure at each executing step of a screen-wide press that has lasted
 * one second.
 */
using Brannock.Gesture;
using Engine;

public sealed class PalmoScreenLongTap : PalmoScreenGesture
{
    private bool hasPressure;

    protected override GestureUnit MakeUnit() => GestureUnitFacotry.LongTapFacotry(OnLongTap, SceneObject, null, null, false, 1);

    private void OnLongTap(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State != GestureState.Executing)
            return;
        var pressure = GestureManager.FirstTouch(touches).Pressure;
        if (pressure > 0 && !hasPressure)
            Log.Info("3Dタッチ使えるよ！");
        // Stays true once set, so the notice above is logged only at the first pressure over 0.
        hasPressure |= pressure > 0;
        Log.Info("screen Long Tap");
        Log.Info($"タッチの強さ{pressure}");
    }
}
