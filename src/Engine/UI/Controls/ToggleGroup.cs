namespace Engine;

/// <summary>
/// Toggles of which one at most is on. A click on that one leaves it on; code may turn it off. Switched-off objects count too,
/// so that a screen can be set up before it shows.
/// </summary>
public class ToggleGroup : Component
{
    private readonly SafeList<Toggle> toggles = [];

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
