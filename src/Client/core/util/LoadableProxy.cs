namespace Brannock.Utility;

/// <summary>Stands for something that does not exist yet; until it does, it counts as loading.</summary>
public sealed class LoadableProxy : ILoadable
{
    public ILoadable? LoadableObject { get; set; }

    public bool IsDone => LoadableObject?.IsDone ?? false;
}
