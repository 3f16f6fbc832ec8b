namespace Engine;

/// <summary>How a control shows that it is pressed or cannot be used.</summary>
public enum ControlLook
{
    Colors,

    /// <summary>By its size at most.</summary>
    None,
}
