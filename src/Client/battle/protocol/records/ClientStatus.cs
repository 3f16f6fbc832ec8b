namespace Requests;

public enum ClientStatus
{
    /// <summary>This game plays the step and answers it.</summary>
    Ready = 0,

    /// <summary>Another player acts.</summary>
    Waiting = 1,
    Disconnected = 99,
}
