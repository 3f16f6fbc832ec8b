namespace Server.Community;

/// <param name="Role">As the contract numbers it: 0 member, 1 master, 2 sub-master.</param>
internal sealed record Membership(int GuildId, string GuildName, int Role);
