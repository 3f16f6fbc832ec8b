/*
 * Animates a bar from empty up to progress out of total. SetProgress restarts the run and raises a
 * flag; updates then add a step to the running value until it passes the target, which clears the
 * flag. OnCreated has to measure the full width before any resizing, since later widths are scaled
 * from it.
 */
using Brannock.Extensions;
using System.Globalization;
using Engine;

/// <summary>A bar that grows by a step a frame, up to how far something has come.</summary>
public sealed class ProgressingBar : Component
{
    [Fill]
    private Label? ProgressText;

    /// <summary>The filled part.</summary>
    [Fill]
    private Transform ProgressBarRect;

    /// <summary>
    /// In units of progress per update, not per second. At 1, a progress of 3 takes four updates,
    /// the last one clamping 4 back to 3.
    /// </summary>
    [Fill]
    private float UpdatingSpeed = 1;

    private float progressWidth;
    private float currentProgress;
    private float totalProgress;
    private float tempProgress;
    private bool isUpdated;

    public void SetProgress(int progress, int total)
    {
        tempProgress = 0;
        currentProgress = progress;
        totalProgress = total;
        isUpdated = true;
        ProgressBarRect.SceneObject.SetActive(false);
        Write(0, 0);
    }

    protected override void OnCreated()
    {
        progressWidth = ProgressBarRect.Rect.Width;
        ProgressBarRect.SceneObject.SetActive(false);
    }

    protected override void OnUpdated()
    {
        if (!isUpdated)
            return;
        tempProgress += UpdatingSpeed;
        if (tempProgress > currentProgress)
        {
            tempProgress = currentProgress;
            isUpdated = false;
        }

        var width = totalProgress > 0 ? progressWidth / totalProgress * tempProgress : 0;
        ProgressBarRect.SetSizeX(width);
        // Shifts the bar by half the unfilled width, so a centred pivot keeps its left edge still:
        // 100 of 200 filled gives X = -50.
        ProgressBarRect.AnchoredPosition = ProgressBarRect.AnchoredPosition with { X = (progressWidth - width) * -0.5f };
        ProgressBarRect.SceneObject.SetActive(true);
        Write(currentProgress, totalProgress);
    }

    private void Write(float progress, float total)
    {
        if (ProgressText is not null)
            ProgressText.Text = string.Create(CultureInfo.InvariantCulture, $"{progress}/{total}");
    }
}
