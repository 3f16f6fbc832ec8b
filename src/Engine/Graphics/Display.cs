using System.Numerics;

namespace Engine;

/// <summary>Where the picture goes: a window, or nowhere in a headless run. Everything else of the game is the same in both.</summary>
public abstract class Display
{
    private Rect? safeArea;

    /// <summary>The display in use; a headless one until the program opens a window.</summary>
    public static Display Current { get; set; } = new HeadlessDisplay(720, 1280);

    /// <summary>The size of the drawing area in pixels.</summary>
    public abstract int Width { get; }

    public abstract int Height { get; }

    /// <summary>The part that nothing of the device hides, in pixels from the lower left; the whole area unless somebody knows better.</summary>
    public Rect SafeArea
    {
        get => safeArea ?? new Rect(0, 0, Width, Height);
        set => safeArea = value;
    }

    /// <summary>Whether a pixel is part of the picture; a window of another shape has room beside it, where the pointer can be too.</summary>
    public bool Shows(Vector2 pixel) => new Rect(0, 0, Width, Height).Contains(pixel);

    /// <summary>Turns the drawing area upright or on its side, where the display gives it a shape.</summary>
    public virtual void Force(ScreenOrientation orientation)
    {
    }

    public abstract void Draw(DrawList list);

    /// <summary>What the last frame showed, as a PNG file; null where nothing is drawn.</summary>
    public virtual byte[]? TakePicture() => null;

    /// <summary>Frees what the display holds for a texture.</summary>
    internal abstract void Release(Texture texture);
}
