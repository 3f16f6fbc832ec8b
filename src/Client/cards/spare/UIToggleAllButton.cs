using Brannock.UI;
using Engine;

namespace Game.Cards;

/// <summary>Switches a list of toggles on and off together, and is on while all of them are.</summary>
public sealed class UIToggleAllButton : ToggleBase
{
    [Fill]
    private List<ToggleBase>? toggles;

    private bool isSetupEnd;

    private bool AreAllOn => toggles?.TrueForAll(member => member.IsOn) == true;

    public void SetToggles(List<ToggleBase> list)
    {
        toggles = list;
        FollowMembers();
    }

    protected override void onStart() => FollowMembers();

    protected override void onValueChanged(bool value)
    {
        // Going off because one member did must leave the others on.
        if (value || AreAllOn)
            toggles?.ForEach(member => member.SetToggleValue(value));
    }

    private void FollowMembers()
    {
        if (toggles is null || isSetupEnd)
            return;
        isSetupEnd = true;
        foreach (var member in toggles)
        {
            member.SetValueChangedCallback(isOn =>
            {
                if (!isOn || AreAllOn)
                    SetToggleValue(isOn);
            });
        }
    }
}
