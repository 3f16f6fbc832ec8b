using Engine;

/// <summary>Ends when the managers of the start are ready; never when one of them has failed.</summary>
public sealed class GameEngineInitializeRequest : IWait
{
    public bool IsDone { get; internal set; }

    public bool KeepWaiting => !IsDone;
}
