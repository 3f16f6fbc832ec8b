namespace Engine;

/// <summary>A control that looks different while a group above it has switched controls off.</summary>
public interface IGroupedControl
{
    /// <summary>Ask <see cref="OpacityGroup.EnablesControls"/> anew; also when the control is enabled, since no call comes for that.</summary>
    void ControlsSwitched();
}
