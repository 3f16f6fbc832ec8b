/// <summary>Why the game starts anew; the next start chooses its way by it.</summary>
public enum EngineRestartType
{
    Default = 0,
    UpdateRestart = 1,
    ErrorRestart = 2,
    ClearCacheRestart = 3,
}
