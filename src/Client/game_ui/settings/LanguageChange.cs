using Engine;

/// <summary>Brings the game into another language while the player watches a bar fill.</summary>
internal static class LanguageChange
{
    /// <summary>As long as the bar fills, however long the texts take.</summary>
    private const float BarSeconds = 2;

    /// <param name="languageCode">"ja" or "en".</param>
    /// <param name="bar">Holds a slider; seen only meanwhile.</param>
    /// <param name="enableButtons">Switches off and on what could begin another change.</param>
    public static void Begin(string languageCode, SceneObject bar, Action<bool> enableButtons)
    {
        bar.SetActive(true);
        enableButtons(false);
        var slider = bar.GetComponentBelow<Slider>(true)!;
        slider.SceneObject.SetActive(true);
        slider.Value = 0;
        slider.SlideTo(1, BarSeconds).OnEnd(() =>
        {
            bar.SetActive(false);
            enableButtons(true);
        });
        LanguageManager.Instance?.LoadLanguage(languageCode, -1, false);
    }
}
