/// <param name="Code">The server's result code; null where the call has failed for a reason that has nothing to do with guilds.</param>
public sealed record GuildErrorData(string? Code);
