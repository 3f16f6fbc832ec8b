using System.Numerics;

namespace Engine;

/// <summary>The place of a drawn glyph in the atlas.</summary>
/// <param name="Page">Null for a glyph without any ink.</param>
/// <param name="Area">What it covers in pixels, from the pen's place on the base line; y points up.</param>
/// <param name="TopLeft">Its upper left corner as texture coordinates.</param>
/// <param name="BottomRight">Its lower right corner.</param>
/// <param name="HasColors">Whether the glyph is a picture with colours of its own.</param>
internal sealed record AtlasGlyph(GlyphPage? Page, Rect Area, Vector2 TopLeft, Vector2 BottomRight, bool HasColors);
