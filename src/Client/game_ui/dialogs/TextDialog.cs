using Brannock.ScreenManagement;
using Engine;

/// <summary>A dialog with a long text.</summary>
public abstract class TextDialog : CommonDialog
{
    [Fill]
    protected Label text;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        if (GameUtility.HasSafeAreaInsets())
            SetSafeAreaInsets();
    }
}
