using Engine;

/// <summary>A button for each language.</summary>
public sealed class UILanguageSelection : Component
{
    [Fill]
    private Button JapaneseButton;

    [Fill]
    private Button EnglishButton;

    private Action<string>? changeLanguageCallback;

    /// <summary>The callback takes the code of the language that the player has chosen.</summary>
    public void SetCallback(Action<string>? callback) => changeLanguageCallback = callback;

    public void ToggleInteractable(bool isInteractable) => JapaneseButton.Interactable = EnglishButton.Interactable = isInteractable;

    protected override void OnStarted()
    {
        JapaneseButton.Clicked.Add(() => changeLanguageCallback?.Invoke(LanguageSettings.CODE_JA));
        EnglishButton.Clicked.Add(() => changeLanguageCallback?.Invoke(LanguageSettings.CODE_EN));
    }
}
