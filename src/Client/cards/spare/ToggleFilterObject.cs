using Engine;

namespace Game.CardFilter;

/// <summary>Keeps a toggle and its summary together in a template.</summary>
public sealed class ToggleFilterObject : Component
{
    [Fill]
    public ToggleFilter ToggleFilter;

    [Fill]
    public ToggleDisplayFilter ToggleDisplayFilter;
}
