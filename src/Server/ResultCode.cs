namespace Server;

/// <summary>The result codes that the server gives by itself. From 100000 up the game looks at the full hundred thousands only.</summary>
internal static class ResultCode
{
    public const int Success = 0;
    public const int NoSession = 1;
    public const int InvalidSession = 3;
    public const int DataTooOld = 400000;

    /// <summary>The game shows the message.</summary>
    public const int Refused = 700000;
}
