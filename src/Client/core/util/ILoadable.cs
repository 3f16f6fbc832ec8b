namespace Brannock.Utility;

/// <summary>Something that takes its time to be ready.</summary>
public interface ILoadable
{
    bool IsDone { get; }
}
