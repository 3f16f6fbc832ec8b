namespace Engine;

/// <summary>A display that nobody sees.</summary>
public sealed class HeadlessDisplay(int width, int height) : Display
{
    public override int Width => width;

    public override int Height => height;

    /// <summary>Takes the pixels as a real display would, so that they need no memory.</summary>
    public override void Draw(DrawList list)
    {
        foreach (ref readonly var batch in list.Batches)
        {
            batch.Texture?.TakePixels();
            batch.Texture?.Patches?.Clear();
        }
    }

    internal override void Release(Texture texture)
    {
    }
}
