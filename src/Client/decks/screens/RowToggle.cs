using Engine;

namespace Game.DeckEdit;

/// <summary>A toggle that tells every tap, also while it is on already: the active deck's row leads to the editor like any other.</summary>
public sealed class RowToggle : Toggle
{
    public override void PointerClick(PointerEvent pointer)
    {
        if (IsUsable && IsOn)
            Changed.Raise(true);
        else
            base.PointerClick(pointer);
    }
}
