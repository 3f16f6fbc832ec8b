using System.Numerics;
using Brannock.CameraController;
using Engine;

namespace Brannock.Effect;

/// <summary>Knows the place and the camera for effects that lie over the UI.</summary>
public sealed class UIEffectManager : SingletonComponent<UIEffectManager>
{
    /// <summary>How far from their camera such effects are.</summary>
    public const float RANGE_POSITION = 30;

    public const string ROOT_NAME = "UIRoot";
    public const string CAMERA_TAG = "UIEffectCamera";
    public const string LAYER_NAME = "UIEffect";

    private static SceneObject? root;
    private static Camera? uiEffectCamera;

    public static Transform Root
    {
        get
        {
            if (!root.Exists())
                root = Stage.Current.Find(ROOT_NAME) ?? new SceneObject(ROOT_NAME);
            return root.Transform;
        }
    }

    /// <summary>Null where the scene has none.</summary>
    public static Camera? UIEffectCamera
    {
        get
        {
            if (uiEffectCamera.Exists())
                return uiEffectCamera;
            uiEffectCamera = (Stage.Current.FindByTag(CAMERA_TAG) ?? Instance?.UIEffectCameraPrefab?.Copy())?.GetComponent<Camera>();
            if (uiEffectCamera is null)
                Log.Error("not found camera component");
            return uiEffectCamera;
        }
    }

    /// <summary>Made where the scene has no such camera.</summary>
    [Fill]
    public SceneObject? UIEffectCameraPrefab { get; set; }

    /// <summary>A point of the window, with its distance, as the effects' camera sees it.</summary>
    public static Vector3 ScreenToWorldPoint(Vector3 p) => UIEffectCamera?.ScreenToWorld(p) ?? p;

    /// <summary>Moves a point away from the camera, to where effects are.</summary>
    public static Vector3 RangeFromCamera(Vector3 p) => p + (UIEffectCamera?.Transform.Forward ?? default) * RANGE_POSITION;

    /// <summary>The point that the effects' camera sees where the main camera sees this one.</summary>
    public static Vector3 MainCameraToUIEffectCameraPoint(Vector3 p) => ScreenToWorldPoint(MainCamera.Find()?.WorldToScreen(p) ?? p);

    public static Vector3 ScreenToUIPoint(Vector3 p) => RangeFromCamera(ScreenToWorldPoint(p));

    public static Vector3 MainCameraWordToUIEffectPoint(Vector3 p) => RangeFromCamera(MainCameraToUIEffectCameraPoint(p));

    protected override void OnCreated()
    {
        base.OnCreated();
        Layers.Reserve(LAYER_NAME);
    }
}
