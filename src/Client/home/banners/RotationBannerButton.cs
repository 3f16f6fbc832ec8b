using Brannock.UI;

/// <summary>The dot of a banner.</summary>
public sealed class RotationBannerButton : ToggleButtonBase
{
    private int index;

    public override int Index => index;

    public override void SetIndex(int value) => index = value;
}
