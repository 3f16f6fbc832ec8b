/*
 * Ties the scroll view's Enabled to IsScroll through a subscription bound to the dialog; without a
 * scroll view, changes do nothing.
 */
using Engine;
using R3;

/// <summary>A dialog whose text can be held still.</summary>
public class VerticalScrollDialog : CommonDialog
{
    [Fill]
    public ObservableValue<bool> IsScroll { get; } = new(false);

    [Fill]
    protected ScrollView? ScrollRect { get; private set; }

    protected override void onStart() => IsScroll.Subscribe(isOn =>
    {
        if (ScrollRect is not null)
            ScrollRect.Enabled = isOn;
    }).AddTo(this);
}
