using Engine;

namespace Brannock.UI;

/// <summary>How a control is switched in one mode.</summary>
public sealed class UIModeData(bool enabled, bool interactable)
{
    public UIModeData(Control selectable)
        : this(selectable.Enabled, selectable.Interactable)
    {
    }

    public bool Enabled { get; set; } = enabled;

    public bool Interactable { get; set; } = interactable;
}
