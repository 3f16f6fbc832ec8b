namespace Engine;

/// <summary>What rows and columns share: the children stand one after the other.</summary>
public abstract class StackGroup : LayoutGroup
{
    private float spacing;
    private bool controlsWidth;
    private bool controlsHeight;
    private bool expandsWidth;
    private bool expandsHeight;

    [Fill]
    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Whether children get the width that they would like to have; else they keep theirs.</summary>
    [Fill]
    public bool ControlsWidth
    {
        get => controlsWidth;
        set => Set(ref controlsWidth, value);
    }

    [Fill]
    public bool ControlsHeight
    {
        get => controlsHeight;
        set => Set(ref controlsHeight, value);
    }

    /// <summary>Whether children share the room that is left.</summary>
    [Fill]
    public bool ExpandsWidth
    {
        get => expandsWidth;
        set => Set(ref expandsWidth, value);
    }

    [Fill]
    public bool ExpandsHeight
    {
        get => expandsHeight;
        set => Set(ref expandsHeight, value);
    }

    public override void LayoutHorizontally() => throw new NotImplementedException();

    public override void LayoutVertically() => throw new NotImplementedException();
}
