namespace Engine;

/// <summary>How soon a scenario needs a file.</summary>
public enum ScenarioFilePriority
{
    Default = 0,
    Preload = 1,
    Background = 2,
    DownloadOnly = 3,
}
