using Brannock.UI;
using Engine;

namespace Brannock.CustomUI;

/// <summary>What the sample widgets share: each works with a control of its own kind only.</summary>
internal static class Companion
{
    /// <summary>Whether the control that a widget needs stands on its object. When not, the widget stays without effect.</summary>
    public static bool Finds<T>(UIBase widget, string name)
        where T : Component
    {
        if (widget.GetComponent<T>() is not null)
            return true;
        Log.Error($"[{name}]: {typeof(T).Name} not found!");
        return false;
    }
}
