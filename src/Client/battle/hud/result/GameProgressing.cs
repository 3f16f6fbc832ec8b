using System.Collections;
using Engine;

/// <summary>
/// Counts a value on by an amount, a step a frame. With a bar it runs through thresholds and holds at each until a subclass releases it;
/// without one it counts a plain number up or down. Its events are shared by all of its kind: listen only while your own run lasts.
/// </summary>
public class GameProgressing : Component
{
    private const string _CONST_SLASH = " / ";
    private const string _PREFIX_PLUS = "+";
    private const float DelayStep = 0.1f;

    [Fill] private Label? currentValue, addedValue;
    [Fill] private Slider? progressBar;
    [Fill] private float progressingTime = 1, delayedTime = 0.5f;

    /// <summary>Whether the amount is seen to run down as the value takes it in.</summary>
    [Fill] private bool showAbsorbing;

    private int[]? nextExps;
    private int current, add, progressId;
    private bool doSkip, isPlayingCompetedEffect;

    /// <summary>A bar has reached a threshold, and holds.</summary>
    public static event Action? Delegate_OnCompetedProgress;

    public static event Action? Delegate_OnFinishAllProgresses;

    public static event Action? Delegate_OnSkipProgressingBar;

    public static event Action<int>? Delegate_OnFinishValueProgress;

    public static event Action<int>? Delegate_OnSkipProgressingValue;

    /// <summary>Shows where a run begins.</summary>
    public void SetValues(int current, int add, int[]? nextExps)
    {
        (this.current, this.add, this.nextExps) = (current, add, nextExps);
        int? threshold = nextExps is [var first, ..] ? first : null;
        if (threshold is { } max)
            ShowBar(current, max);
        currentValue?.Text = ValueText(current, threshold);
        addedValue?.Text = add >= 0 ? $"{_PREFIX_PLUS}{add}" : $"{add}";
    }

    /// <summary>Shows where a run would have ended.</summary>
    /// <param name="value">The value with all that it has taken in.</param>
    /// <param name="maxValue">The last threshold of a bar.</param>
    public void SetCurrentValues(int value, int? maxValue)
    {
        if (maxValue is { } max)
            ShowBar(value, max);
        ShowTexts(value, 0, maxValue);
    }

    public void UpdateValues(int progressId)
    {
        this.progressId = progressId;
        UpdateValues(progressingTime, delayedTime);
    }

    public void UpdateValues(float seconds, float delayedSec)
    {
        if (nextExps is not ([] or [< 1, ..]))
        {
            StartTask(Run(seconds > 0 ? seconds : 1, delayedSec), whileActive: true);
            return;
        }

        if (nextExps is [var threshold, ..])
            ShowTexts(0, 0, threshold);
        Delegate_OnFinishAllProgresses?.Invoke();
    }

    /// <summary>Ends this run at its next step, and every later one at once.</summary>
    public void SkipProgress() => doSkip = true;

    /// <summary>False releases a bar that holds at a threshold.</summary>
    protected void setCompletedEffect(bool isPlaying) => isPlayingCompetedEffect = isPlaying;

    private static string ValueText(int value, int? threshold) => threshold is null ? $"{value}" : $"{value}{_CONST_SLASH}{threshold}";

    private IEnumerator Run(float seconds, float delayedSec)
    {
        var step = Math.Max(1, (int)Math.Round(Math.Abs(add) * Stage.Current.Clock.Delta / seconds));
        for (var waited = 0f; add != 0 && waited < delayedSec && !doSkip; waited += DelayStep)
            yield return Wait.Seconds(DelayStep);
        yield return progressBar is null ? RunValue(step) : RunBar(step);
    }

    private IEnumerator RunBar(int step)
    {
        var (value, remain) = (current, add);
        foreach (var threshold in nextExps ?? [])
        {
            while (value < threshold && remain > 0)
            {
                if (doSkip)
                {
                    Delegate_OnSkipProgressingBar?.Invoke();
                    yield break;
                }

                var gain = Math.Min(step, Math.Min(remain, threshold - value));
                remain -= gain;
                value += gain;
                ShowBar(value, threshold);
                ShowTexts(value, remain, threshold);
                yield return null;
            }

            if (value < threshold || threshold < 1)
            {
                ShowBar(value, threshold);
                ShowTexts(value, remain, threshold);
                break;
            }

            value -= threshold;
            ShowBar(threshold, threshold);
            isPlayingCompetedEffect = true;
            Delegate_OnCompetedProgress?.Invoke();
            yield return Wait.While(() => isPlayingCompetedEffect);
        }

        Delegate_OnFinishAllProgresses?.Invoke();
    }

    private IEnumerator RunValue(int step)
    {
        for (var (value, remain) = (current, add); remain != 0;)
        {
            if (doSkip)
            {
                Delegate_OnSkipProgressingValue?.Invoke(progressId);
                yield break;
            }

            var change = Math.Clamp(remain, -step, step);
            remain -= change;
            value += change;
            ShowTexts(value, remain, null);
            yield return null;
        }

        Delegate_OnFinishValueProgress?.Invoke(progressId);
    }

    private void ShowBar(int value, int max)
    {
        progressBar?.Min = 0;
        progressBar?.Max = max;
        progressBar?.Value = value;
    }

    /// <summary>A threshold below 1 means that there is nothing left to reach.</summary>
    private void ShowTexts(int value, int remain, int? threshold)
    {
        if (threshold < 1)
        {
            currentValue?.Text = "";
            addedValue?.Text = "";
            return;
        }

        currentValue?.Text = ValueText(value, threshold);
        if (showAbsorbing)
            addedValue?.Text = remain > 0 ? $"{_PREFIX_PLUS}{remain}" : $"{remain}";
    }
}
