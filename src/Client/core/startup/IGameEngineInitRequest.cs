/// <summary>How a manager's start is getting on.</summary>
public interface IGameEngineInitRequest
{
    bool IsDone { get; }

    /// <summary>Ends the start of the game.</summary>
    bool IsError { get; }
}
