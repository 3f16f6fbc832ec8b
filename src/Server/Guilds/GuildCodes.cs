/*
 * Turns a GuildCode into a Refusal with the same number; it returns the exception, and the caller
 * has to throw it.
 */
namespace Server.Guilds;

internal static class GuildCodes
{
    public static Refusal Refuse(this GuildCode code) => new((int)code);
}
