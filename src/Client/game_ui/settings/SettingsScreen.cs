/*
 * Passes the code chosen in the selector to LanguageChange with this screen's bar, and lets it
 * lock the selector's buttons until the bar has filled.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Lets the player choose the game's language.</summary>
public sealed class SettingsScreen : ScreenBase
{
    [Fill]
    private UILanguageSelection LanguageSelector;

    [Fill]
    private SceneObject DownloadBar;

    public override void OnInitialize(ScreenData screenData) => LanguageSelector.SetCallback(ChangeLanguage);

    private void ChangeLanguage(string code) => LanguageChange.Begin(code, DownloadBar, LanguageSelector.ToggleInteractable);
}
