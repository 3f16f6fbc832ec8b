using Brannock.CameraController;
using Brannock.Gesture;
using Engine;

namespace Game.Battle;

/// <summary>Closes in on the point of the field under the wheel, and back out to the whole of it.</summary>
public sealed class PinchAreaGesture : SpecificObjectBase
{
    private const float ZoomSpeed = 0.2f;

    // The most that one step changes the field of view by.
    private const float ZoomIn = 0.9f;
    private const float ZoomOut = 1.9f;

    private const float PanSeconds = 0.1f;

    private static CameraController Camera => BattleCameraManager.Instance!.MainCamera;

    protected override void OnStarted() => GestureManager.Instance?.AddUnit(GestureUnitFacotry.PinchFacotry(OnPinch, SceneObject, this, null, false, ZoomSpeed));

    private static void OnPinch(PinchGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        // From above the whole field is in view.
        if (BattleManager.Instance is { CameraMode: BattleCameraMode.Detail })
            return;
        if (gesture.State == GestureState.Began)
            Aim(touches);
        else if (gesture.State == GestureState.Executing)
            Zoom(gesture.ScaleMultiplier);
    }

    private static void Aim(IReadOnlyList<GestureTouch> touches)
    {
        if (touches.Count > 2)
        {
            GameLog.ErrorOutput("touch num failed");
            return;
        }

        var middle = (touches[0].Position + touches[^1].Position) / 2;
        var start = Camera.Transform.Position;
        var hit = GestureManager.GetRaycastHit(new GestureTouch(middle, middle));
        Camera.SetPanPosition(start, hit is { } ground ? Camera.GetGrandOffsetPosition(ground.Position) : start);
    }

    // One notch of the wheel comes as many small steps, so each zooms only by its own share.
    private static void Zoom(float spread)
    {
        Camera.Zoom(Math.Clamp(MathF.Pow(spread, -1 / ZoomSpeed), ZoomIn, ZoomOut), true);
        if (spread > 1)
            Camera.PanPosition(PanSeconds, true);
        else
            Camera.DefaultPosition(Camera.IsFieldOfViewMax ? 1 : spread / 3, true);
    }
}
