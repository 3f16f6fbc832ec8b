namespace Brannock.ScreenManagement;

/// <summary>Where a manager has its templates from.</summary>
public enum ScreenManagerSource
{
    /// <summary>Its categories hold them.</summary>
    Default = 0,

    /// <summary>Its categories name them; they are loaded from bundles.</summary>
    Bundles = 1,
}
