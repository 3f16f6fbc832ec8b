using System.Numerics;
using Engine;

namespace Brannock.CameraController;

/// <summary>
/// Moves a camera: zooms, pans, lets it travel and brings it back to where it stood at first. Another controller's camera can follow as its mirror,
/// and one more can follow that.
/// </summary>
public sealed class CameraController : Component
{
    /// <summary>The degrees by which the field of view changes each frame on its way to a new range.</summary>
    private const float FieldOfViewStep = 0.3f;

    private static CameraController? main;

    private Quaternion defaultRotation;
    private Vector3 defaultPosition;
    private Vector3 moveVelocity;
    private Vector3 panPosition;
    private Vector3 endPanPosition;
    private Vector3 groundOffset;
    private bool isCameraUpdate;

    /// <summary>The main camera's controller; null when it has none.</summary>
    public static CameraController? Main
    {
        get
        {
            if (!main.Exists())
                main = MainCamera.Find()?.GetComponent<CameraController>();
            return main;
        }
    }

    /// <summary>The camera that it moves; by default that of its own object.</summary>
    [Fill]
    public Camera? TargetCamera { get; set; }

    /// <summary>The controller of the camera that follows this one.</summary>
    [Fill]
    public CameraController? SyncCamera { get; set; }

    /// <summary>What the camera keeps its distance to; see <see cref="GetGrandOffsetPosition"/>.</summary>
    [Fill]
    public Transform? Ground { get; set; }

    /// <summary>The narrowest view, in degrees.</summary>
    [Fill]
    public float FieldOfViewMin { get; set; } = 10.1f;

    /// <summary>The widest view, in degrees.</summary>
    [Fill]
    public float FieldOfViewMax { get; set; } = 45;

    public bool IsFieldOfViewMax => Target.FieldOfView >= FieldOfViewMax;

    /// <summary>The field of view as a part of its widest.</summary>
    public float FieldOfViewRate => Target.FieldOfView / FieldOfViewMax;

    private Camera Target => TargetCamera!;

    private Transform View => Target.Transform;

    private static float Delta => (float)Stage.Current.Clock.Delta;

    /// <summary>Lets the mirrors take over what this camera does.</summary>
    public void AutoSync()
    {
        if (!SyncCamera.Exists())
            return;
        SyncCamera.View.Position = View.Position;
        SyncCamera.View.Rotation = View.Rotation;
        SyncCamera.Target.FieldOfView = Target.FieldOfView;
        SyncCamera.Target.SceneObject.SetActive(Target.SceneObject.ActiveSelf);
        SyncCamera.AutoSync();
    }

    public void SetActiveCamera(bool active, bool isAutoSync)
    {
        Target.SceneObject.SetActive(active);
        SyncIf(isAutoSync);
    }

    /// <summary>Widens the view, or with less than 1 narrows it, within its range.</summary>
    public void Zoom(float viewMultiplier, bool isAutoSync)
    {
        Target.FieldOfView = Math.Clamp(Target.FieldOfView * viewMultiplier, FieldOfViewMin, FieldOfViewMax);
        SyncIf(isAutoSync);
    }

    public void LookRotation(Vector3 targetPosition, bool isAutoSync)
    {
        View.Rotation = Angles.Looking(targetPosition - View.Position);
        SyncIf(isAutoSync);
    }

    public void SetPosition(Vector3 targetPosition, bool isAutoSync)
    {
        View.Position = targetPosition;
        SyncIf(isAutoSync);
    }

    /// <summary>Turns back towards the first rotation.</summary>
    /// <param name="rate">The part of the way; 1 is all of it.</param>
    /// <param name="isAutoSync">Whether the mirrors follow.</param>
    public void DefaultRotation(float rate, bool isAutoSync)
    {
        View.Rotation = rate >= 1 ? defaultRotation : Quaternion.Lerp(View.Rotation, defaultRotation, rate);
        SyncIf(isAutoSync);
    }

    /// <summary>Goes back towards the first position, softly when it is called every frame.</summary>
    /// <param name="rate">About how many seconds the way takes; from 1 on it is there at once.</param>
    /// <param name="isAutoSync">Whether the mirrors follow.</param>
    public void DefaultPosition(float rate, bool isAutoSync)
    {
        View.Position = rate >= 1 ? defaultPosition : Damping.Step(View.Position, defaultPosition, ref moveVelocity, rate, Delta);
        panPosition = View.Position;
        SyncIf(isAutoSync);
    }

    /// <summary>Says between which points <see cref="PanPosition"/> moves.</summary>
    public void SetPanPosition(Vector3 start, Vector3 end)
    {
        panPosition = start;
        endPanPosition = end;
    }

    /// <summary>Moves on towards the end of the pan; the mirrors follow.</summary>
    /// <param name="rate">About how many seconds the way takes.</param>
    /// <param name="isAutoSync">Makes no difference here.</param>
    public void PanPosition(float rate, bool isAutoSync)
    {
        panPosition = Damping.Step(panPosition, endPanPosition, ref moveVelocity, rate, Delta);
        SetPosition(panPosition, true);
    }

    public Tween GetTweenMove(Vector3 movePosition, float duration) => View.MoveTo(movePosition, duration);

    /// <param name="moveRote">Angles in degrees.</param>
    /// <param name="duration">In seconds.</param>
    public Tween GetTweenRotate(Vector3 moveRote, float duration) => View.RotateTo(moveRote, duration);

    public Tween GetTweenRotate(Quaternion moveRote, float duration) => View.RotateTo(moveRote, duration);

    /// <summary>Runs tweens side by side and calls back when all have ended.</summary>
    public void PlayTween(Action callback, bool isAutoSync, params Tween[] tweens)
    {
        var sequence = new Sequence();
        foreach (var tween in tweens)
            sequence.With(tween);
        if (isAutoSync)
            sequence.OnStep(AutoSync);
        sequence.OnEnd(AutoSync).OnEnd(callback);
    }

    /// <summary>Travels back to the first position and rotation.</summary>
    public void PlayTweenDefault(Action callback, bool isAutoSync) =>
        PlayTween(callback, isAutoSync, GetTweenMove(defaultPosition, 1), GetTweenRotate(defaultRotation, 1));

    /// <summary>Where the camera stands when it is as far from a point as it was from the ground at first.</summary>
    public Vector3 GetGrandOffsetPosition(Vector3 targetPosition) => targetPosition + groundOffset;

    /// <summary>Sets the range of the field of view.</summary>
    /// <param name="max">The widest, in degrees.</param>
    /// <param name="min">The narrowest.</param>
    /// <param name="isUpdate">Whether the view goes to the widest by and by.</param>
    public void ChangeField(float max, float min, bool isUpdate)
    {
        FieldOfViewMin = min;
        FieldOfViewMax = max;
        isCameraUpdate = isUpdate;
    }

    protected override void OnCreated()
    {
        if (!TargetCamera.Exists())
            TargetCamera = GetComponent<Camera>();
        defaultRotation = View.Rotation;
        defaultPosition = View.Position;
    }

    protected override void OnStarted()
    {
        AutoSync();
        if (Ground is not null)
            groundOffset = View.Position - Ground.Position;
    }

    protected override void OnUpdated()
    {
        if (!isCameraUpdate)
            return;
        var rest = FieldOfViewMax - Target.FieldOfView;
        isCameraUpdate = rest != 0;
        if (isCameraUpdate)
        {
            Target.FieldOfView = MathF.Abs(rest) <= FieldOfViewStep ? FieldOfViewMax : Target.FieldOfView + MathF.CopySign(FieldOfViewStep, rest);
            DefaultPosition(0.3f, true);
        }

        AutoSync();
    }

    private void SyncIf(bool isAutoSync)
    {
        if (isAutoSync)
            AutoSync();
    }
}
