namespace Engine;

/// <summary>Toggles of which one at most is on. Switched-off objects count too, so that a screen can be set up before it shows.</summary>
public class ToggleGroup : Component
{
    private readonly SafeList<Toggle> toggles = [];

    /// <summary>Whether a click on the toggle that is on turns it off. Code may always turn it off.</summary>
    [Fill]
    public bool AllowsAllOff { get; set; }

    internal void Join(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn)
            TurnOthersOff(toggle);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal void TurnOthersOff(Toggle on)
    {
        foreach (var toggle in toggles)
        {
            if (toggle != on)
                toggle.IsOn = false;
        }
    }
}
