namespace Brannock.ScreenManagement;

/// <summary>How a screen opens, and what becomes of the one before.</summary>
[Flags]
public enum ScreenOption
{
    /// <summary>In place of the old screen, which ends.</summary>
    None = 0,

    /// <summary>The old screen is put aside and shows again, as it was, when it is opened by its name.</summary>
    KeepOldScreen = 2,

    /// <summary>Whatever was put aside under the name ends; the screen is made anew.</summary>
    ForceCreateNew = 4,

    /// <summary>Behind a loading screen.</summary>
    UseTransition = 8,

    /// <summary>Back to an earlier screen: the managers inside it keep the screens that they show.</summary>
    IsReturn = 16,

    /// <summary>Over the old screen, which stays visible; every dialog opens so. Takes <see cref="UseMask"/> with it.</summary>
    OnScreen = 32,

    /// <summary>The old screen stays where it is, and nobody looks after it any more.</summary>
    Destroy = 64,

    /// <summary>The player can touch nothing until the screen has loaded.</summary>
    UseMask = 128,

    /// <summary>Made and loaded, but not shown as the manager's screen.</summary>
    _IsPreload = 256,
}
