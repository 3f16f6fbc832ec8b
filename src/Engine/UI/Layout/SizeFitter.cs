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

    public override void LayoutHorizontally() => Fit(Axis.Horizontal, horizontal);

    public override void LayoutVertically() => Fit(Axis.Vertical, vertical);

    /// <summary>The size to take, in the pass of an axis.</summary>
    protected virtual float SizeFor(Axis axis, FitMode mode) => mode == FitMode.Min ? Layout.MinSize(SceneObject, axis) : Layout.PreferredSize(SceneObject, axis);

    private void Fit(Axis axis, FitMode mode)
    {
        if (mode != FitMode.None)
            Layout.Fit(SceneObject, axis, SizeFor(axis, mode));
    }
}
