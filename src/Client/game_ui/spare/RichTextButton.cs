using Brannock.UI;
using Engine;

/// <summary>A button whose words stand in its first child.</summary>
public class RichTextButton : ButtonBase
{
    protected override void onSetup()
    {
        if (!button.Exists())
            button = GetComponent<Button>();
        textComponent = ChildComponent<Label>(0);
    }
}
