namespace Engine;

/// <summary>Draws nothing, but takes touches over its rectangle.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(DrawList list, float opacity)
    {
    }
}
