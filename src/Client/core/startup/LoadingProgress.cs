using System.Collections;
using Brannock.Utility;

/// <summary>How far a number of jobs has come, and the line that says so. Downloads show their percentage.</summary>
public sealed class LoadingProgress : IEnumerable<ILoadableProgress>
{
    private readonly List<ILoadableProgress> loadables = [];
    private int finishedCount;
    private float totalProgress;
    private string currentText = "";

    public string CurrentText => IsDownloading ? $"Downloading: {(int)(totalProgress * 100)}%" : currentText;

    /// <summary>From 0 to 1, as of the last <see cref="Update"/>.</summary>
    public float TotalProgress => totalProgress;

    public int DownloadedCount => finishedCount;

    public int Count => loadables.Count;

    public bool IsDone => loadables.Count > 0 && finishedCount >= loadables.Count;

    public bool IsDownloading { get; private set; }

    public ILoadableProgress this[int index] => loadables[index];

    public void Set(ILoadableProgress job, string text) => Set([job], text);

    public void Set(IEnumerable<ILoadableProgress> jobs, string text)
    {
        Replace(jobs);
        currentText = text;
    }

    public void Set(List<ILoadableProgress> jobs) => SetDownloads(jobs);

    public void SetDownloads(IEnumerable<ILoadableProgress> downloads)
    {
        Replace(downloads);
        IsDownloading = true;
        currentText = "";
    }

    /// <param name="text">What the line says when nothing is downloaded.</param>
    /// <param name="overrideDownloadText">Whether it takes the place of the percentage.</param>
    public void SetText(string text, bool overrideDownloadText = false)
    {
        currentText = text;
        if (overrideDownloadText)
            IsDownloading = false;
    }

    public void Reset()
    {
        finishedCount = 0;
        totalProgress = 0;
        loadables.Clear();
    }

    /// <summary>Asks every job once. Without jobs all stays as it is.</summary>
    public void Update()
    {
        if (loadables.Count == 0)
            return;
        finishedCount = 0;
        totalProgress = 0;
        foreach (var job in loadables)
        {
            if (job.IsDone)
                finishedCount++;
            else
                totalProgress += job.Progress;
        }

        totalProgress = (totalProgress + finishedCount) / loadables.Count;
    }

    public IEnumerator<ILoadableProgress> GetEnumerator() => loadables.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void Replace(IEnumerable<ILoadableProgress> jobs)
    {
        // The new jobs may be reckoned from the old ones.
        List<ILoadableProgress> replacing = [.. jobs];
        loadables.Clear();
        loadables.AddRange(replacing);
    }
}
