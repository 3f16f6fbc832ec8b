using System.Numerics;

namespace Engine;

/// <summary>A part of a texture that is shown as one picture.</summary>
/// <param name="name">The exact name by which it is found.</param>
/// <param name="texture">The texture that holds it.</param>
/// <param name="area">Its place in pixels, from the texture's top left corner.</param>
public sealed class Sprite(string name, Texture texture, Rect area) : EngineObject
{
    public Sprite(Texture texture)
        : this(texture.Name, texture, new Rect(0, 0, texture.Width, texture.Height))
    {
    }

    public string Name { get; } = name;

    public Texture Texture { get; } = texture;

    public Rect Area { get; } = area;

    /// <summary>The size at which it is shown by itself, in units of the canvas.</summary>
    public Vector2 Size => Area.Size / Density;

    /// <summary>Pixels for each unit; a picture of density 2 stays sharp in a window twice as large as the canvas.</summary>
    public float Density { get; init; } = 1;

    /// <summary>The widths that keep their size when the picture is stretched, in units: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The upper left and lower right corner as texture coordinates.</summary>
    public (Vector2 TopLeft, Vector2 BottomRight) Uv
    {
        get
        {
            var size = new Vector2(Texture.Width, Texture.Height);
            return (Area.Min / size, Area.Max / size);
        }
    }
}
