namespace Engine;

internal enum MarkupKind
{
    Color,
    ColorEnd,
    Size,
    RelativeSize,
    SizeEnd,
    Bold,
    BoldEnd,
    Sprite,
}
