/*
 * Turns the clicks of two toggles into static events, which listeners can join without holding
 * this component.
 */
using Brannock.UI;
using Engine;

/// <summary>Tells when the player turns to the other class of guilds.</summary>
public sealed class RankingGuildTypeTabs : Component
{
    private ToggleBase? currentToggle;

    [Fill]
    private ToggleBase standardToggle;

    [Fill]
    private ToggleBase professionalToggle;

    public static event Action? OnSwapStandard;

    public static event Action? OnSwapProfessional;

    public void OnClickStandardToggle(bool isOn) => Swap(standardToggle, isOn, OnSwapStandard);

    public void OnClickProfessionalToggle(bool isOn) => Swap(professionalToggle, isOn, OnSwapProfessional);

    private void Swap(ToggleBase toggle, bool isOn, Action? swapped)
    {
        // Switching off is ignored, and so is the toggle that already counts. With none remembered
        // at first, the first switch-on is reported.
        if (!isOn || toggle == currentToggle)
            return;
        currentToggle = toggle;
        swapped?.Invoke();
    }
}
