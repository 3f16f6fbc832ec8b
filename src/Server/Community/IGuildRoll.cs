namespace Server.Community;

/// <summary>What profiles, lists of players and rankings need to know of guilds.</summary>
internal interface IGuildRoll
{
    /// <summary>None for a player without a guild.</summary>
    Membership? Find(int playerId);

    /// <summary>None for a guild that has been dissolved.</summary>
    string? NameOf(int guildId);

    IReadOnlyList<int> MembersOf(int guildId);
}
