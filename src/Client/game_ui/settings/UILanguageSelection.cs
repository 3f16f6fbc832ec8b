using Brannock.UI;
using Engine;

/// <summary>A button for each language.</summary>
public sealed class UILanguageSelection : Component
{
    [Fill]
    private ButtonBase JapaneseButton;

    [Fill]
    private ButtonBase EnglishButton;

    private Action<string>? changeLanguageCallback;

    /// <summary>The callback takes the code of the language that the player has chosen.</summary>
    public void SetCallback(Action<string>? callback) => changeLanguageCallback = callback;

    public void ToggleInteractable(bool isInteractable)
    {
        JapaneseButton.ToggleInteractable(isInteractable);
        EnglishButton.ToggleInteractable(isInteractable);
    }

    protected override void OnStarted()
    {
        JapaneseButton.SetClickCallback(() => changeLanguageCallback?.Invoke(LanguageSettings.CODE_JA));
        EnglishButton.SetClickCallback(() => changeLanguageCallback?.Invoke(LanguageSettings.CODE_EN));
    }
}
