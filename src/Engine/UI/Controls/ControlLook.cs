namespace Engine;

/// <summary>How a control shows that it is pressed or cannot be used.</summary>
public enum ControlLook
{
    Colors,
    Sprites,

    /// <summary>By the triggers "Normal", "Pressed" and "Disabled" of the animator on its object.</summary>
    Animation,
    None,
}
