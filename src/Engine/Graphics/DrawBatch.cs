namespace Engine;

/// <summary>One uninterrupted run of quads that a display draws in one go.</summary>
internal struct DrawBatch
{
    public int View;
    public Texture? Texture;
    public Material? Material;
    public MaterialValues? Values;
    public Rect? Clip;
    public bool IsSolid;

    /// <summary>Whether the picture is what the window shows so far, in place of a texture.</summary>
    public bool ShowsWindow;

    public Shrinking Shrinking;

    public int FirstQuad;
    public int QuadCount;

    public readonly bool Continues(in DrawBatch last) =>
        last.View == View && ReferenceEquals(last.Texture, Texture) && ReferenceEquals(last.Material, Material)
        && ReferenceEquals(last.Values, Values) && last.Clip == Clip && last.IsSolid == IsSolid && last.ShowsWindow == ShowsWindow && last.Shrinking == Shrinking;
}
