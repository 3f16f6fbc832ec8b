using System.Numerics;
using Brannock.AssetBundles;
using Brannock.Settings;
using Brannock.Utility;
using Engine;

/// <summary>Small helpers that many screens share.</summary>
public static partial class GameUtility
{
    private const float FadeSeconds = 0.5f;

    /// <summary>Where the player of stories keeps what it has loaded.</summary>
    public static string ScenarioCachePath => Path.Combine(Files.Persistent, "scenarios");

    public static Vector3 SetPositionX(Vector3 position, float x) => position with { X = x };

    public static Vector3 AddPositionX(Vector3 position, float x) => position with { X = position.X + x };

    public static Vector2 AddSizeX(Vector2 size, float width) => size with { X = size.X + width };

    /// <summary>The colour with another alpha.</summary>
    public static Color GetAlpha(Color color, float alpha) => color.WithAlpha(alpha);

    /// <summary>Scales a rectangle; other objects stay as they are.</summary>
    public static void SetScale(SceneObject target, float scale)
    {
        if (target.Transform.IsRect)
            target.Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    /// <summary>Fades an object at once, if it has an opacity group.</summary>
    public static void SetCanvasAlpha(SceneObject target, float alpha)
    {
        if (target.GetComponent<OpacityGroup>() is { } group)
            group.Opacity = alpha;
    }

    /// <summary>The height of an object's rectangle; 0 when it has none.</summary>
    public static float SizeHeight(SceneObject target) => target.Transform.Rect.Height;

    /// <inheritdoc cref="SizeHeight"/>
    public static float SizeWidth(SceneObject target) => target.Transform.Rect.Width;

    /// <summary>Puts an object and all below it on a drawing layer.</summary>
    public static void SetLayerChildren(SceneObject target, string layer) => target.SetLayerBelow(layer);

    public static bool DeviceIsIphoneX() => false;

    /// <summary>Whether the display hides a part of the screen's upper edge.</summary>
    public static bool HasSafeAreaInsets() => SafeAreaLayout.IsSimulateMode || Display.Current.Height - Display.Current.SafeArea.Top > 0;

    /// <summary>How much the display hides at the top.</summary>
    /// <param name="scale">Pixels in a unit of the answer.</param>
    public static float SafeAreaInsetTop(float scale)
    {
        var height = (Display.Current.Height - Display.Current.SafeArea.Top) / scale;
        Log.Info($"***** topHeight = {height}");
        return height;
    }

    /// <summary>How much the display hides at the bottom; see <see cref="SafeAreaInsetTop"/>.</summary>
    public static float SafeAreaInsetBottom(float scale)
    {
        Log.Info($"***** bottomHeight = {Display.Current.SafeArea.Y}");
        return Display.Current.SafeArea.Y / scale;
    }

    /// <summary>Makes a living copy of an object; null when there is none to copy.</summary>
    /// <param name="template">What is copied.</param>
    /// <param name="parent">Takes the copy as its last child.</param>
    /// <param name="position">Where it stands from its anchors; zero keeps the template's own place.</param>
    /// <param name="index">Its place among the parent's children.</param>
    public static SceneObject? MakeClone(SceneObject? template, Transform? parent, Vector3 position = default, int? index = null)
    {
        if (!template.Exists())
            return null;
        var clone = template.Copy(parent?.SceneObject);
        clone.Transform.LocalRotation = Quaternion.Identity;
        if (position != Vector3.Zero)
            clone.Transform.AnchoredPosition3D = position;
        if (index is { } place)
            clone.SiblingIndex = place;
        return clone;
    }

    /// <inheritdoc cref="MakeClone(SceneObject, Transform, Vector3, int?)"/>
    public static T? MakeClone<T>(T? template, Transform? parent, Vector3 position = default, int? index = null)
        where T : Component
        => template.Exists() ? MakeClone(template.SceneObject, parent, position, index)!.GetComponent<T>() : null;

    /// <summary>Lets an object appear. Without an opacity group nothing happens, and nobody is called back.</summary>
    public static void DoFadeIn(SceneObject target, Action? onComplete)
    {
        SetCanvasAlpha(target, 0);
        Fade(target, 1, onComplete);
    }

    /// <summary>Lets an object vanish; see <see cref="DoFadeIn"/>.</summary>
    public static void DoFadeOut(SceneObject target, Action? onComplete) => Fade(target, 0, onComplete);

    /// <summary>Forgets all that the game could get again. The player keeps their account and settings.</summary>
    public static void ClearCache()
    {
        if (AssetBundles.IsServiceReady)
            AssetBundles.ClearCache();
        LanguageManager.Instance?.ClearCache();
        GameDatabase.ClearCache();
        GameDataUtils.Clear(SettingsManager.SETTINGS_FOLDER);
        FileUtils.SafeDeleteFolder(ScenarioCachePath, true);
    }

    private static void Fade(SceneObject target, float alpha, Action? onComplete) =>
        target.GetComponent<OpacityGroup>()?.FadeTo(alpha, FadeSeconds).OnEnd(() => onComplete?.Invoke());
}
