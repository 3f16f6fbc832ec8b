/*
 * Tells which guild a player is in and as what; GuildRoll.MembershipOf builds it from a joined
 * row.
 */
namespace Server.Guilds;

internal sealed record Membership(int GuildId, string GuildName, Role Role);
