using Engine;

/// <summary>Shows a mark on the button of the language that the game is in.</summary>
public sealed class LanguageMark : Component
{
    [Fill]
    private string languageCode;

    [Fill]
    private SceneObject mark;

    protected override void OnUpdated() => mark.SetActive(Localization.CurrentLanguageCode == languageCode);
}
