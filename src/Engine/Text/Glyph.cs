namespace Engine;

/// <summary>The shape of one character in one face.</summary>
internal sealed class Glyph(FontFace face, ushort id, float advance)
{
    public FontFace Face { get; } = face;

    public ushort Id { get; } = id;

    /// <summary>The distance to the next character, as a part of the font size.</summary>
    public float Advance { get; } = advance;
}
