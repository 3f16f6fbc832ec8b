namespace Brannock.Relay;

public static class ReplyStatusExtensions
{
    public static string Serialize(this RelayReply.StatusCode status) => status switch
    {
        RelayReply.StatusCode.Ok => "ok",
        RelayReply.StatusCode.Error => "error",
        RelayReply.StatusCode.Timeout => "timeout",
        _ => throw new ArgumentOutOfRangeException(nameof(status), status, "unexpected value"),
    };

    public static RelayReply.StatusCode Parse(string text) => text switch
    {
        "ok" => RelayReply.StatusCode.Ok,
        "error" => RelayReply.StatusCode.Error,
        "timeout" => RelayReply.StatusCode.Timeout,
        _ => throw new FormatException("unexpected status"),
    };
}
