using Engine;

/// <summary>Ends all of the game and starts it anew inside the same program.</summary>
public static class GameEngineRestarter
{
    public static EngineRestartType CurrentRestartType { get; private set; }

    public static void Restart(EngineRestartType restartType)
    {
        Log.Info($"[GameEngineRestarter]: Restart:: restartType:{restartType}");
        CurrentRestartType = restartType;
    }
}
