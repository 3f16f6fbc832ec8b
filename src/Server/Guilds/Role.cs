/*
 * Ranks within a guild, stored as numbers in guild_members, so existing values must keep their
 * meaning.
 */
namespace Server.Guilds;

internal enum Role
{
    Member = 0,
    Master = 1,
    SubMaster = 2,
}
