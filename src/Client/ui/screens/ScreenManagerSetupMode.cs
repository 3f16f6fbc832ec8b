namespace Brannock.ScreenManagement;

/// <summary>When a manager opens its first screen.</summary>
public enum ScreenManagerSetupMode
{
    None = 0,

    /// <summary>Before its first frame.</summary>
    Immediate = 1,

    /// <summary>Once the engine object has made its managers ready; it stays switched off until then.</summary>
    OnEngineInitialized = 2,
}
