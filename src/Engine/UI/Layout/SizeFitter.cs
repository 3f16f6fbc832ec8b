namespace Engine;

/// <summary>Gives its object the size that the content would like to have.</summary>
public class SizeFitter : LayoutComponent
{
    private FitMode horizontal;
    private FitMode vertical;

    [Fill]
    public FitMode Horizontal
    {
        get => horizontal;
        set => Set(ref horizontal, value);
    }

    [Fill]
    public FitMode Vertical
    {
        get => vertical;
        set => Set(ref vertical, value);
    }

    public override void LayoutHorizontally() => throw new NotImplementedException();

    public override void LayoutVertically() => throw new NotImplementedException();
}
