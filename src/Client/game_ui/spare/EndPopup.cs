using System.Numerics;
using Engine;

/// <summary>Brings a pop-up into its final state when its opening animation says so.</summary>
public sealed class EndPopup : Component
{
    public void OnCompletePopup()
    {
        Transform.LocalScale = Vector3.One;
        if (GetComponent<OpacityGroup>() is { } group)
            group.ControlsEnabled = true;
    }
}
