namespace Game.Battle;

/// <summary>What the battle waits for.</summary>
[Flags]
public enum WaitState
{
    None = 0,

    /// <summary>The other side still shows the step.</summary>
    WaitEffect = 2,

    /// <summary>The other side is choosing.</summary>
    WaitOperation = 4,
    OfflineSelf = 8,
    OfflineOpponent = 16,
    ServerError = 32,
    ClientError = 64,

    /// <summary>The answer is on its way to the server.</summary>
    SelfConnecting = 128,

    /// <summary>The watched battle has no next step yet.</summary>
    WaitWacthing = 256,
    PauseWacthing = 512,
}
