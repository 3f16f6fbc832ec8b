using System.Collections;

namespace Engine;

/// <summary>A picture, sound or other asset of scenarios. The game decides where it comes from; see <see cref="ScenarioPlayer.FindFile"/>.</summary>
public abstract class ScenarioFile(ScenarioFileInfo info)
{
    public ScenarioFileInfo Info => info;

    public TextAsset? Text { get; protected set; }

    public Texture? Texture { get; protected set; }

    public SoundClip? Sound { get; protected set; }

    public object? Other { get; protected set; }

    /// <summary>Whether loading is over, with or without success.</summary>
    public bool IsLoadEnd { get; protected set; }

    public ScenarioFilePriority Priority { get; protected set; }

    /// <summary>Whether the file can be had without a download.</summary>
    public abstract bool CheckCacheOrLocal();

    /// <summary>A task that fills the property of the file's type and then calls one of the two.</summary>
    public abstract IEnumerator LoadAsync(Action onComplete, Action onFailed);

    public abstract void Unload();
}
