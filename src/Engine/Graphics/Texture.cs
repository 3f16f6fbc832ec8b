namespace Engine;

/// <summary>
/// A picture that can be drawn. Its pixels are held until a display has taken them; whoever made a texture by code destroys it.
/// </summary>
public sealed class Texture : EngineObject
{
    private byte[]? pixels;
    private Display? holder;

    /// <param name="name">The asset's name, for look-ups and messages.</param>
    /// <param name="width">Pixels across.</param>
    /// <param name="height">Pixels up.</param>
    /// <param name="pixels">Rows from the top down, four bytes a pixel in the order R, G, B, A with alpha multiplied in; null for a texture of which only updated parts are shown.</param>
    public Texture(string name, int width, int height, byte[]? pixels = null)
    {
        Name = name;
        Width = width;
        Height = height;
        this.pixels = pixels;
    }

    /// <summary>What nobody holds any more needs no memory of the display either.</summary>
    ~Texture() => Free();

    public string Name { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Whether smaller copies are kept, so that the picture does not flicker where it is shown much smaller than it is.</summary>
    public bool ShrinksSmoothly { get; init; }

    /// <summary>What the display keeps for this texture.</summary>
    internal int DisplayId { get; private set; }

    internal bool IsOnDisplay => DisplayId != 0 && !IsDestroyed;

    /// <summary>The smaller copies of a decoded picture, held as long as its pixels.</summary>
    internal byte[][]? Copies { get; set; }

    /// <summary>Known of decoded pictures, until a part is replaced.</summary>
    internal Coverage? Coverage { get; set; }

    /// <summary>The parts whose pixels the display has not taken yet.</summary>
    internal List<TexturePatch>? Patches { get; private set; }

    /// <summary>Replaces a part, given as for the constructor. The array must stay as it is until the display has taken it, before the next drawing.</summary>
    public void Update(int x, int y, int width, int height, byte[] part)
    {
        if (IsDestroyed)
            return;
        var patch = new TexturePatch(x, y, width, height, part);
        Coverage = null;
        Patches ??= [];
        for (var i = Patches.Count - 1; i >= 0; i--)
        {
            if (patch.Covers(Patches[i]))
                Patches.RemoveAt(i);
        }

        Patches.Add(patch);
    }

    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        (pixels, Copies) = (null, null);
        Patches = null;
        Free();
        GC.SuppressFinalize(this);
    }

    internal void SetDisplayId(int id)
    {
        DisplayId = id;
        holder = Display.Current;
    }

    /// <summary>Hands the first pixels over; the texture forgets them.</summary>
    internal byte[]? TakePixels()
    {
        var taken = pixels;
        (pixels, Copies) = (null, null);
        return taken;
    }

    private void Free()
    {
        if (DisplayId != 0 && holder == Display.Current)
            holder.Release(this);
    }
}
