using System.Globalization;
using System.Numerics;
using Engine;

/// <summary>Small helpers that many screens share.</summary>
public static partial class GameUtility
{
    /// <summary>Whether the display hides a part of the screen's edge.</summary>
    public static bool HasSafeAreaInsets() => SafeAreaLayout.IsSimulateMode;

    /// <summary>The height of an object's rectangle; 0 when it has none.</summary>
    public static float SizeHeight(SceneObject target) => target.Transform.Rect.Height;

    public static void SetScale(SceneObject target, float scale) => target.Transform.LocalScale = new Vector3(scale, scale, 1);

    /// <summary>The addresses of the game's web pages.</summary>
    public static class WebviewURL
    {
        public static string Notice() => string.Create(
            CultureInfo.InvariantCulture,
            $"{GameDatabase.WebViewConfig.Url}/info/index/{PlatformUtility.GetPlatformId()}/{Localization.CurrentLanguageCode}/info");

        public static string InquiryUploadAbleUrl() => GameDatabase.WebViewConfig.InquiryUploadAbleUrl;
    }
}
