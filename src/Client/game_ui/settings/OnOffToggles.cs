using Brannock.UI;

/// <summary>Makes a switch of two toggles, of which the second is named "ON".</summary>
internal static class OnOffToggles
{
    /// <summary>Shows a setting once the group has been set up, and tells from then on what the player chooses.</summary>
    public static void SetUp(ToggleGroupBase group, Func<bool> isOn, Action<bool> onChanged) => group.OnSetupCompleted += () =>
    {
        TurnOn(group, isOn());
        group.OnActiveToggleChanged += toggle => onChanged(toggle.Name == "ON");
    };

    public static void TurnOn(ToggleGroupBase group, bool isOn) => group.SetToggleOn(isOn ? 1 : 0, false);
}
