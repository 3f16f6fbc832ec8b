using Engine;

/// <summary>Ends all of the game and starts it anew inside the same program.</summary>
public static class GameEngineRestarter
{
    private static bool isRestarting;

    public static EngineRestartType CurrentRestartType { get; private set; }

    /// <summary>Ignored while a restart is under way.</summary>
    public static void Restart(EngineRestartType restartType)
    {
        Log.Info($"[GameEngineRestarter]: Restart:: restartType:{restartType}");
        if (isRestarting)
            return;
        isRestarting = true;
        CurrentRestartType = restartType;
    }
}
