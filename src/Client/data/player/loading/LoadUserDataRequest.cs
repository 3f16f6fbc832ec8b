using Engine;

/// <summary>Ends when the player is loaded, or when that has failed for good.</summary>
public sealed class LoadUserDataRequest : IWait, IGameEngineInitRequest
{
    private bool isDone;

    public bool IsDone => isDone || IsError;

    public bool IsError { get; private set; }

    public float Progress => IsDone ? 1 : 0;

    public bool KeepWaiting => !IsDone;

    public void LoadDone() => isDone = true;

    public void SetError(bool isError) => IsError = isError;
}
