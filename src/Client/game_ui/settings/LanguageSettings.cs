/*
 * Hands the code of the clicked language to LanguageChange, together with the bar to fill and a
 * way to lock both buttons meanwhile.
 */
using Brannock.UI;
using Engine;

/// <summary>The choice of a language as a part of other settings.</summary>
public sealed class LanguageSettings : Component
{
    /// <summary>
    /// UILanguageSelection passes the same codes, so a change here reaches both language choices.
    /// </summary>
    public const string CODE_JA = "ja";
    public const string CODE_EN = "en";

    [Fill]
    private ButtonBase JapaneseButton;

    [Fill]
    private ButtonBase EnglishButton;

    [Fill]
    private SceneObject downloadBar;

    public void OnClickJapaneseButton() => DownloadLanguageFiles(CODE_JA);

    public void OnClickEnglishButton() => DownloadLanguageFiles(CODE_EN);

    protected override void OnCreated() => downloadBar.SetActive(false);

    private void DownloadLanguageFiles(string code)
    {
        GameLog.Output(code);
        // The lambda gets false at the start and true once the bar has filled, which keeps a
        // second change from beginning in between.
        LanguageChange.Begin(code, downloadBar, isEnabled =>
        {
            JapaneseButton.ToggleInteractable(isEnabled);
            EnglishButton.ToggleInteractable(isEnabled);
        });
    }
}
