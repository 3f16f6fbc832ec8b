/*
 * Tells TextLayout whether a tag opens, closes or inserts something.
 */
namespace Engine;

internal enum MarkupKind
{
    Color,
    ColorEnd,
    Size,
    SizeEnd,
    Bold,
    BoldEnd,
    Sprite,
}
