/*
 * Holds the scroll view that derived widgets work on and listens to its movement. onSetup looks
 * for the view only if none is filled in, and onSetupOnce hooks onValueChanged, which is empty
 * here for subclasses to override. Enable, Disable and setScrollBar need the view to be present.
 */
using System.Numerics;
using Engine;

namespace Brannock.UI;

/// <summary>The base of widgets that are built on a plain scroll view.</summary>
public class ScrollRectBase : UIBase, IUIController
{
    [Fill]
    protected Engine.ScrollView? scrollRect;

    [Fill]
    private bool valueChanged = true;

    public void ToggleInteractable(bool intaractable)
    {
    }

    public void Enable() => scrollRect!.Enabled = true;

    public void Disable() => scrollRect!.Enabled = false;

    protected override void onSetup()
    {
        if (!scrollRect.Exists())
            scrollRect = GetDefaultComponent<Engine.ScrollView>(null);
    }

    protected override void onSetupOnce()
    {
        if (valueChanged && scrollRect.Exists())
            scrollRect.Changed.Add(onValueChanged);
    }

    protected virtual void onValueChanged(Vector2 value)
    {
    }

    /// <summary>Shows the scroll bars, or takes them away.</summary>
    protected void setScrollBar(bool value)
    {
        // The bars are looked up by the numbers 1 and 2, and either may be missing.
        var horizontal = ChildComponent<ScrollBar>(1);
        var vertical = ChildComponent<ScrollBar>(2);
        horizontal?.SceneObject.SetActive(value);
        vertical?.SceneObject.SetActive(value);
        // Hiding also detaches the bars, so the view no longer refers to them.
        scrollRect!.HorizontalBar = value ? horizontal : null;
        scrollRect.VerticalBar = value ? vertical : null;
    }
}
