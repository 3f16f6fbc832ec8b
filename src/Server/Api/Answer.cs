namespace Server.Api;

/// <summary>What a call comes to; a payload that is null stays out of the answer.</summary>
/// <param name="Message">For the player, about a refusal or beside the payload.</param>
internal sealed record Answer(object? Payload, int Result = ResultCode.Success, string? Message = null)
{
    /// <summary>The payload of calls that have nothing to tell.</summary>
    public static readonly object Empty = new { };
}
