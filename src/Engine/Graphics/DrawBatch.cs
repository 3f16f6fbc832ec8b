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
    public int FirstQuad;
    public int QuadCount;

    public readonly bool Continues(in DrawBatch last) =>
        last.View == View && ReferenceEquals(last.Texture, Texture) && ReferenceEquals(last.Material, Material)
        && ReferenceEquals(last.Values, Values) && last.Clip == Clip && last.IsSolid == IsSolid;
}
