namespace Engine;

/// <summary>Fades all graphics below together, and has two more switches for all below: touches and controls.</summary>
public sealed class OpacityGroup : Component
{
    private bool controlsEnabled = true;

    /// <summary>From 0 to 1; multiplies with the groups above. At 0 the graphics still take touches.</summary>
    [Fill]
    public float Opacity { get; set; } = 1;

    /// <summary>Whether the pointer can hit anything below; when not, it hits what lies behind.</summary>
    [Fill]
    public bool TakesTouches { get; set; } = true;

    /// <summary>Whether buttons and other controls below work; when not, they look disabled and still take touches.</summary>
    [Fill]
    public bool ControlsEnabled
    {
        get => controlsEnabled;
        set
        {
            if (controlsEnabled == value || IsDestroyed)
                return;
            controlsEnabled = value;
            Tell(SceneObject);
        }
    }

    /// <summary>Whether no group on or above an object has switched controls off.</summary>
    public static bool EnablesControls(SceneObject at)
    {
        for (SceneObject? above = at; above is not null; above = above.Parent)
        {
            if (above.GetComponent<OpacityGroup>() is { Enabled: true, controlsEnabled: false })
                return false;
        }

        return true;
    }

    protected internal override void OnEnabled() => Tell(SceneObject);

    protected internal override void OnDisabled() => Tell(SceneObject);

    private static void Tell(SceneObject at)
    {
        if (!at.IsActive)
            return;
        foreach (var component in at.Components)
            (component as IGroupedControl)?.ControlsSwitched();
        foreach (var child in at.Children)
            Tell(child);
    }
}
