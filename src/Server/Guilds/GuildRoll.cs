/*
 * Keeps guilds and their members in the database and holds the guild services that build on them:
 * requests, invitations, chat and residents. Founding checks the guild, inserts it and then goes
 * through Admit, as accepting a request does, so the rules of one guild per player and of the
 * member limit stand in one place. Reads of guilds go through Query, which has the residents'
 * guilds settled first. What is new for a player is kept as FirstNewOffer in their profile:
 * GuildOffers sets it, Admit and Appoint clear it, and HasNewsFor compares it with what is still
 * open. Removals change the rows first and then shut strangers out of the chat.
 */
using Server.Community;
using Server.Residents;
using Server.State;

namespace Server.Guilds;

/// <summary>All guilds and who is in them.</summary>
internal sealed class GuildRoll
{
    public const int MostMembers = 20;

    public static readonly Migration[] Migrations =
    [
        new(
            "guilds",
            """
            create table guilds (
                id integer primary key autoincrement,
                name text not null unique collate nocase,
                description_ja text not null,
                description_en text not null,
                accept_condition integer not null,
                chat_clock integer not null default 0
            );

            create table guild_members (
                id integer primary key,
                player_id integer not null unique references players (id),
                guild_id integer not null references guilds (id) on delete cascade,
                role integer not null
            );

            create index guild_members_by_guild on guild_members (guild_id);
            """),
    ];

    private const int LongestName = 12;
    private const int LongestDescription = 40;
    /// <summary>
    /// Query reads these by position, so their order has to match the one in its row reader.
    /// </summary>
    private const string Columns = "id, name, description_ja, description_en, accept_condition";

    private readonly World world;

    public GuildRoll(World world)
    {
        this.world = world;
        Requests = new GuildOffers(world, areInvitations: false);
        Invitations = new GuildOffers(world, areInvitations: true);
        Chat = new GuildChat(world);
        Residents = new ResidentGuilds(world);
    }

    /// <summary>Players who have asked to come in.</summary>
    public GuildOffers Requests { get; }

    public GuildOffers Invitations { get; }

    public GuildChat Chat { get; }

    public ResidentGuilds Residents { get; }

    public Guild? Find(int id) => Query("where id = $1", id).SingleOrDefault();

    /// <summary>The newest guilds that have room.</summary>
    public List<Guild> Recommend(int count) =>
        Query("where (select count(*) from guild_members where guild_id = guilds.id) < $1 order by id desc limit $2", MostMembers, count);

    /// <summary>
    /// Null for a player without a guild. There is at most one row, as player_id is unique in
    /// guild_members.
    /// </summary>
    public Membership? MembershipOf(Player player)
    {
        // Nobody else can be in a guild before the residents have theirs, so a start need not wait for them.
        if (player.IsResident)
            Residents.Settle();
        return world.Database.Query(
            "select guild_id, name, role from guild_members join guilds on guilds.id = guild_id where player_id = $1",
            row => new Membership(row.GetInt32(0), row.GetString(1), (Role)row.GetInt32(2)),
            player.Id).SingleOrDefault();
    }

    /// <summary>In the order of their coming.</summary>
    public List<(int PlayerId, Role Role)> MembersOf(int guildId) =>
        world.Database.Query("select player_id, role from guild_members where guild_id = $1 order by id", row => (row.GetInt32(0), (Role)row.GetInt32(1)), guildId);

    /// <summary>
    /// Needs a guild that has a master: without one the search yields the default tuple, and with
    /// it player id 0.
    /// </summary>
    public Player MasterOf(int guildId) => world.Players.Find(MembersOf(guildId).Find(member => member.Role == Role.Master).PlayerId)!;

    public bool IsFull(int guildId) => MembersOf(guildId).Count >= MostMembers;

    /// <summary>Those without a guild who have registered last.</summary>
    public List<int> Unattached(int count) => world.Database.Query(
        "select id from players where not exists (select 1 from guild_members where player_id = players.id) order by is_resident, id desc limit $1",
        row => row.GetInt32(0),
        count);

    public int Found(Player master, string name, Phrase description, int acceptCondition)
    {
        // The id 0 stands for a guild that has none yet. No stored guild has it, so Checked
        // compares the name with those of all guilds.
        var guild = Checked(new Guild(0, name, description, acceptCondition));
        var id = world.Database.Query(
            "insert into guilds (name, description_ja, description_en, accept_condition) values ($1, $2, $3, $4) returning id",
            row => row.GetInt32(0),
            guild.Name, description.Japanese, description.English, acceptCondition)[0];
        // The founder takes the first place by the same way as later members, so a player who
        // already has a guild is refused here too.
        Admit(id, master, Role.Master);
        return id;
    }

    /// <summary>
    /// Checked stands among the arguments, so a bad guild throws before the statement runs.
    /// </summary>
    public void Save(Guild guild) => world.Database.Execute(
        "update guilds set name = $2, description_ja = $3, description_en = $4, accept_condition = $5 where id = $1",
        Checked(guild).Id, guild.Name, guild.Description.Japanese, guild.Description.English, guild.AcceptCondition);

    /// <summary>All other offers of the player end, and with the last place all of the guild's.</summary>
    /// <exception cref="Refusal">The player is in a guild, or this one is full.</exception>
    public void Admit(int guildId, Player player, Role role = Role.Member)
    {
        // Both checks come before the first write, so a refusal leaves members and offers as they
        // were.
        if (MembershipOf(player) is not null)
            throw GuildCode.AlreadyAMember.Refuse();
        if (IsFull(guildId))
            throw GuildCode.Full.Refuse();
        world.Database.Execute("insert into guild_members (player_id, guild_id, role) values ($1, $2, $3)", player.Id, guildId, role);
        // Fullness is asked again after the insert: the 20th member makes it true, and the guild's
        // requests and invitations go as well. With 19 members just the player's own offers end,
        // of either kind.
        world.Database.Execute("delete from guild_offers where player_id = $1 or (guild_id = $2 and $3)", player.Id, guildId, IsFull(guildId));
        // Residents need no news, deeds or greeting; what follows is for other players.
        if (player.IsResident)
            return;
        // The invitations it pointed to have just been deleted. Null means that nothing is new.
        world.Documents.Load<Profile>(player.Id).FirstNewOffer = null;
        world.Deeds.Tell(player, new Deed(DeedKind.GuildJoined));
        Residents.OnJoined(guildId, player);
    }

    /// <summary>Admits a player who has asked, and who has still to learn of it.</summary>
    public void Accept(int guildId, Player player)
    {
        Admit(guildId, player);
        // Must follow Admit, which sets this to null. Any number counts as news for a plain
        // member, so 0 makes HasNewsFor true.
        world.Documents.Load<Profile>(player.Id).FirstNewOffer = 0;
    }

    /// <summary>Whether a guild has something new for a player, and it is still there: offers are taken back, and memberships end.</summary>
    public bool HasNewsFor(Player player) => world.Documents.Load<Profile>(player.Id).FirstNewOffer is { } first && MembershipOf(player) switch
    {
        null => Invitations.AnySince(first, "player_id", player.Id),
        { Role: Role.Member } => true,
        { GuildId: var guildId } => Requests.AnySince(first, "guild_id", guildId),
    };

    /// <summary>
    /// Changes the role of this one player. Handing on the mastership therefore takes a second call
    /// for the former master, as MasterOf returns the first master it meets.
    /// </summary>
    public void Appoint(Player member, Role role)
    {
        world.Database.Execute("update guild_members set role = $2 where player_id = $1", member.Id, role);
        // Requests are no longer theirs to answer.
        if (role == Role.Member)
            world.Documents.Load<Profile>(member.Id).FirstNewOffer = null;
    }

    /// <summary>
    /// The row is found by the player alone; the guild's id serves to find the chat, so it has to
    /// be the guild that they were in.
    /// </summary>
    public void Remove(int guildId, Player member)
    {
        world.Database.Execute("delete from guild_members where player_id = $1", member.Id);
        Chat.ShutOutStrangers(guildId);
    }

    public void Dissolve(int guildId)
    {
        // Members, offers and messages refer to this row with "on delete cascade" and go with it.
        // Ids are autoincremented, so a later guild does not get this one's.
        world.Database.Execute("delete from guilds where id = $1", guildId);
        world.Community.Rankings.ForgetGuild(guildId);
        // The memberships are gone by now, so whoever still listens counts as a stranger.
        Chat.ShutOutStrangers(guildId);
    }

    /// <summary>
    /// Returns the guild unchanged, so that it can be used within an expression. A bad name is a
    /// refusal with a code of its own; a condition outside 0 to 2 is a malformed call.
    /// </summary>
    private Guild Checked(Guild guild)
    {
        TypedText.Lines(guild.Description.Japanese, LongestDescription, mayBeEmpty: true);
        if (guild.AcceptCondition is < 0 or > 2)
            throw new FormatException($"{guild.AcceptCondition} is no condition of acceptance");
        // A taken name gets the same code as a malformed one. The column ignores case, so "Foxes"
        // and "foxes" collide, while the guild's own id is left out so that it can be saved under
        // its present name.
        if (!TypedText.IsLine(guild.Name, LongestName) || Query("where name = $1 and id != $2", guild.Name, guild.Id).Count > 0)
            throw GuildCode.BadName.Refuse();
        return guild;
    }

    /// <summary>
    /// The condition becomes part of the statement as it stands, so it has to be fixed text, with
    /// what callers bring passed in the values.
    /// </summary>
    private List<Guild> Query(string condition, params ReadOnlySpan<object?> values)
    {
        // Comes before the read, or the result could lack the residents' guilds.
        Residents.Settle();
        return world.Database.Query(
            $"select {Columns} from guilds {condition}",
            row => new Guild(row.GetInt32(0), row.GetString(1), new Phrase(row.GetString(2), row.GetString(3)), row.GetInt32(4)),
            values);
    }
}
