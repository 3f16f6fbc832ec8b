/// <summary>A manager that the engine object makes ready at the start, and ends with the game.</summary>
public interface IEngineInitializable
{
    bool IsInitialized { get; }

    IGameEngineInitRequest Initialize(LoadingProgress? progressQueue = null);

    void Shutdown();
}
