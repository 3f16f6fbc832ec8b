/*
 * Gathers the switches below it at setup and gives each the same ToggleGroup, which does the
 * excluding; the public methods pass one call on to every gathered switch.
 */
using Engine;

namespace Brannock.UI;

/// <summary>Binds the switches below it together, so that one of them at most is on.</summary>
public class SwitchGroupBase : UIBase
{
    [Fill]
    protected ToggleGroup? switchGroup;

    protected List<SwitchBase> switchList = [];

    public void ToggleInteractable(bool intaractable)
    {
        foreach (var item in switchList)
            item.ToggleInteractable(intaractable);
    }

    public void Enable()
    {
        foreach (var item in switchList)
            item.Enable();
    }

    public void Disable()
    {
        foreach (var item in switchList)
            item.Disable();
    }

    protected override void onSetup()
    {
        if (!switchGroup.Exists())
            switchGroup = GetComponent<ToggleGroup>();
        // Without a ToggleGroup no switches are gathered, and the calls meant for all of them
        // reach none.
        if (!switchGroup.Exists())
            return;
        switchList = GetComponentsBelow<SwitchBase>();
        foreach (var item in switchList)
            item.SetGroup(switchGroup);
    }
}
