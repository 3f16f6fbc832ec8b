using System.Numerics;
using Brannock.Gesture;
using Engine;

namespace Game.Battle;

/// <summary>Moves the view over the field after a long press; the closer the view, the farther it may go.</summary>
public sealed class LongTapMoveAreaGesture : SpecificObjectBase
{
    private const float PressSeconds = 0.5f;
    private const float Speed = 0.5f;

    // The camera's limits at the widest view.
    private const float SideLimit = 2;
    private const float BackLimit = -12.5f;
    private const float FrontLimit = -7.5f;

    protected override void OnStarted() => GestureManager.Instance?.AddUnit(GestureUnitFacotry.LongTapFacotry(OnMove, SceneObject, this, null, false, PressSeconds));

    private static void OnMove(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State != GestureState.Executing || touches.Count > 1 || gesture.Delta == Vector2.Zero)
            return;

        // From above the whole field is in view.
        if (BattleManager.Instance is { CameraMode: BattleCameraMode.Detail })
            return;
        var camera = BattleCameraManager.Instance!.MainCamera;
        var (at, rate) = (camera.Transform.Position, camera.FieldOfViewRate);
        var way = gesture.Delta * Speed * (float)Stage.Current.Clock.Delta;
        var room = 2 - rate;
        at.X = Math.Clamp(at.X - way.X, -SideLimit * room, SideLimit * room);
        at.Z = Math.Max(Math.Min(at.Z - way.Y, FrontLimit * rate), BackLimit * room);
        camera.SetPosition(at, true);
    }
}
