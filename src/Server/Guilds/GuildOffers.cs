using Server.Community;
using Server.State;

namespace Server.Guilds;

/// <summary>The open requests of players to guilds, or the open invitations of guilds to players. Lists begin with the oldest.</summary>
internal sealed class GuildOffers(World world, bool areInvitations)
{
    public static readonly Migration[] Migrations =
    [
        new(
            "guilds/offers",
            """
            create table guild_offers (
                id integer primary key,
                guild_id integer not null references guilds (id) on delete cascade,
                player_id integer not null references players (id),
                is_invitation integer not null,
                made_at text not null,
                unique (guild_id, player_id, is_invitation)
            );

            create index guild_offers_by_player on guild_offers (player_id);
            """),
    ];

    public List<int> GuildsOf(Player player) => Ids("select guild_id from guild_offers where player_id = $1 and is_invitation = $2 order by id", player.Id);

    public List<int> PlayersOf(int guildId) => Ids("select player_id from guild_offers where guild_id = $1 and is_invitation = $2 order by id", guildId);

    public List<(int GuildId, int PlayerId)> MadeUntil(DateTime time) => world.Database.Query(
        "select guild_id, player_id from guild_offers where made_at <= $1 and is_invitation = $2 order by id",
        row => (row.GetInt32(0), row.GetInt32(1)),
        time, areInvitations);

    /// <returns>Whether it is new.</returns>
    public bool Add(int guildId, Player player)
    {
        var added = world.Database.Query(
            "insert or ignore into guild_offers (guild_id, player_id, is_invitation, made_at) values ($1, $2, $3, $4) returning id",
            row => row.GetInt32(0),
            guildId, player.Id, areInvitations, world.Time.GetServerTime());
        if (added is not [var id])
            return false;
        foreach (var reader in ReadersOf(guildId, player))
        {
            // The id of an offer that has ended is given out again.
            var profile = world.Documents.Load<Profile>(reader);
            profile.FirstNewOffer = Math.Min(profile.FirstNewOffer ?? id, id);
        }

        return true;
    }

    /// <summary>Whether a player or a guild, named by its column, has an offer that is still open and as new as that one.</summary>
    public bool AnySince(int first, string column, int id) =>
        world.Database.Query($"select 1 from guild_offers where {column} = $1 and is_invitation = $2 and id >= $3 limit 1", row => true, id, areInvitations, first).Count > 0;

    /// <returns>Whether it was there.</returns>
    public bool Remove(int guildId, Player player) =>
        world.Database.Execute("delete from guild_offers where guild_id = $1 and player_id = $2 and is_invitation = $3", guildId, player.Id, areInvitations) > 0;

    /// <summary>Those who have to decide.</summary>
    private IEnumerable<int> ReadersOf(int guildId, Player player) =>
        areInvitations ? [player.Id] : world.Guilds.MembersOf(guildId).Where(member => member.Role != Role.Member).Select(member => member.PlayerId);

    private List<int> Ids(string statement, int id) => world.Database.Query(statement, row => row.GetInt32(0), id, areInvitations);
}
