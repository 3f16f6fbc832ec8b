/*
 * Reads the animator's current state at each update, but writes the label only when the name
 * differs from the last one shown.
 */
using Engine;

namespace Brannock.Gallery;

/// <summary>Tells the state that an animator is in.</summary>
public class StateText : Component
{
    [Fill]
    private Animator animator;

    [Fill]
    private Label label;

    private string shown = "";

    protected override void OnUpdated()
    {
        var state = animator.Current().Name;
        if (state == shown)
            return;
        shown = state;
        label.Text = state;
    }
}
