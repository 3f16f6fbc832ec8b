using Engine;

/// <summary>A dialog with a long text.</summary>
public abstract class TextDialog : CommonDialog
{
    [Fill]
    protected Label text;
}
