namespace Brannock.Utility;

public interface ILoadableProgress : ILoadable
{
    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
}
