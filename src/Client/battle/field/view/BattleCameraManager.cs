using System.Numerics;
using Brannock.CameraController;
using Engine;

namespace Game.Battle;

/// <summary>The cameras of a battle, and the way from what one of them sees to the same spot of the window for another.</summary>
public sealed class BattleCameraManager : SingletonComponent<BattleCameraManager>
{
    /// <summary>Brings the main camera to its place; it is off until the battle starts.</summary>
    [Fill]
    private Animator startAnimation;

    [Fill] public CameraController MainCamera { get; set; }

    /// <summary>Follows the main camera and draws the texts that rise from units.</summary>
    [Fill] public CameraController SubCamera { get; set; }

    [Fill] public CameraController UICamera { get; set; }

    [Fill] public CameraController UIEffectCamera { get; set; }

    [Fill] public float FieldOfViewMin { get; set; } = 10.1f;

    [Fill] public float FieldOfViewMax { get; set; } = 45;

    [Fill] public float SubFieldOfViewMin { get; set; } = 10.1f;

    [Fill] public float SubFieldOfViewMax { get; set; } = 31;

    public void ScreenSwitch(ScreenMode mode)
    {
        var (max, min) = mode == ScreenMode.Sub ? (SubFieldOfViewMax, SubFieldOfViewMin) : (FieldOfViewMax, FieldOfViewMin);
        MainCamera.ChangeField(max, min, true);
    }

    public void PlayStartAnimation() => startAnimation.Enabled = true;

    /// <summary>The point of the HUD that lies over a point of the field, as deep as another point of the HUD.</summary>
    public Vector3 FieldToUI(Vector3 field, Vector3 asDeepAs) => ScreenToUI(MainCamera.TargetCamera!.WorldToScreen(field).AsVector2(), asDeepAs);

    /// <summary>The point of the HUD under a window pixel, as deep as another point of the HUD.</summary>
    public Vector3 ScreenToUI(Vector2 pixel, Vector3 asDeepAs)
    {
        var camera = UICamera.TargetCamera!;
        return camera.ScreenToWorld(new Vector3(pixel, camera.WorldToScreen(asDeepAs).Z));
    }

    /// <summary>The point over the field that lies under a point of the HUD, as far away as another one.</summary>
    public Vector3 UIToField(Vector3 hud, Vector3 asFarAs)
    {
        var camera = MainCamera.TargetCamera!;
        return camera.ScreenToWorld(UICamera.TargetCamera!.WorldToScreen(hud) with { Z = camera.WorldToScreen(asFarAs).Z });
    }

    /// <summary>The point at which the effects' camera sees what lies over a point of the field.</summary>
    public Vector3 FieldToUIEffect(Vector3 field) => UIEffectCamera.TargetCamera!.ScreenToWorld(MainCamera.TargetCamera!.WorldToScreen(field));
}
