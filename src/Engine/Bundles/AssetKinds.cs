namespace Engine;

/// <summary>The names of the engine's own asset kinds, as bundles hold them.</summary>
public static class AssetKinds
{
    public const string Atlas = "atlas";
    public const string Data = "data";
    public const string Font = "font";
    public const string Scene = "scene";
    public const string Sound = "sound";
    public const string Sprite = "sprite";
    public const string Template = "template";
    public const string Text = "text";
    public const string Texture = "texture";
    public const string Video = "video";
}
