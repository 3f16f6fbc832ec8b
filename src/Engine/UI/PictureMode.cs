namespace Engine;

/// <summary>How a sprite covers a rectangle of another size.</summary>
public enum PictureMode
{
    /// <summary>Stretched; a sprite with a border keeps its border's widths.</summary>
    Stretched,

    /// <summary>Repeated in its own size; a border stays at the edges.</summary>
    Tiled,

    /// <summary>Stretched as a whole, its border too.</summary>
    Whole,
}
