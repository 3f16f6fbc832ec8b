namespace Brannock.AssetBundles.Update;

/// <summary>How a step of an update stands, and how a whole update has ended.</summary>
public enum UpdateStepStatus
{
    None = 0,
    Running = 1,

    /// <summary>The player did not want it.</summary>
    Aborted = 2,

    /// <summary>Nothing was downloaded, because nothing was missing.</summary>
    UpdateNotNeeded = 3,
    Finished = 4,
    Error = 5,
}
