namespace Brannock.ScreenManagement;

/// <summary>How a screen opens.</summary>
[Flags]
public enum ScreenOption
{
    None = 0,
    KeepOldScreen = 2,
    ForceCreateNew = 4,
    UseTransition = 8,
    IsReturn = 16,

    /// <summary>Over the old screen, which stays visible; every dialog opens so.</summary>
    OnScreen = 32,
    Destroy = 64,
    UseMask = 128,
    _IsPreload = 256,
}
