using System.Collections;
using Engine;

/// <summary>A bar that fills up to how far something has come.</summary>
public sealed class GameTweenProgressing : Component
{
    private const float Seconds = 1;

    [Fill]
    private Label currentValue;

    [Fill]
    private Slider progressBar;

    /// <param name="value">How far it has come.</param>
    /// <param name="maxValue">How far it goes.</param>
    /// <param name="progressText">What is written at the bar; an empty text leaves it.</param>
    /// <param name="onComplete">Called when the bar is there, even if its list has been switched off meanwhile.</param>
    public void UpdateValue(float value, float maxValue, string? progressText, Action? onComplete)
    {
        if (!string.IsNullOrEmpty(progressText))
            currentValue.Text = progressText;
        GameEngine.Instance?.StartTask(Fill(value, maxValue, onComplete));
    }

    private IEnumerator Fill(float value, float maxValue, Action? onComplete)
    {
        progressBar.Min = 0;
        progressBar.Max = maxValue;
        progressBar.Value = 0;
        yield return progressBar.SlideTo(value, Seconds);
        if (progressBar.Exists())
            onComplete?.Invoke();
    }
}
