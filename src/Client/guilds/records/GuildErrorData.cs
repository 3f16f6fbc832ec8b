/// <param name="Code">The server's result code; null where the call has failed for a reason that has nothing to do with guilds.</param>
public sealed record GuildErrorData(string? Code)
{
    /// <summary>Whether it says something of another player or guild. Codes that end in 90 to 95 speak of the player's own guild, and close all dialogs.</summary>
    public bool IsAboutOthers => Code is [.., not '9', _];
}
