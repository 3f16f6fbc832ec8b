using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Server.State;

/// <summary>All accounts. A player's device holds a client id for good and a session id since its last start.</summary>
/// <param name="database">Holds them.</param>
/// <param name="time">Tells when they came.</param>
/// <param name="hasGuests">Whether whoever comes plays from another folder than this server's.</param>
internal sealed class Players(Database database, TimeProvider time, bool hasGuests)
{
    public static readonly Migration[] Migrations =
    [
        new(
            "players",
            """
            create table players (
                id integer primary key autoincrement,
                client_key text not null unique,
                session_key text unique,
                linkage_id text unique,
                linkage_key text,
                name text not null,
                language text not null,
                registered_at text not null,
                plate_id integer not null default 10000101,
                level integer not null default 1,
                exp integer not null default 0,
                free_crystal integer not null default 0,
                toll_crystal integer not null default 0,
                medal integer not null default 0,
                battle_watching_allow integer not null default 1
            );

            create table documents (
                player_id integer not null references players (id),
                name text not null,
                content text not null,
                primary key (player_id, name)
            ) without rowid;
            """),
        new("players/residents", "alter table players add column is_resident integer not null default 0"),
        new("players/moving", "alter table players add column is_moving integer not null default 0"),
        new("players/guests", "alter table players add column is_guest integer not null default 0"),
        new("players/left", "create table left_devices (key text primary key) without rowid"),
        new("players/names", "create index players_by_name on players (name collate nocase)"),
    ];

    /// <summary>What the game reads on a device that an account has left.</summary>
    public static readonly Phrase Moved = new("このアカウントは、ほかの端末に引き継がれました。", "This account has moved to another device.");

    private const int LinkageIdLength = 10;
    private const int LinkagePasswordLength = 12;

    private const string Columns =
        "id, name, language, registered_at, plate_id, level, exp, free_crystal, toll_crystal, medal, battle_watching_allow, is_resident";

    /// <summary>Reads all players as they would be loaded.</summary>
    public static List<Player> ReadAll(SqliteConnection save) => save.Query($"select {Columns} from players", Read);

    public Player? Find(int id) => FindWhere("id = $1", id);

    public List<Player> FindResidents() => FindAll("is_resident order by id");

    public List<Player> FindPersons() => FindAll("not is_resident order by id");

    /// <summary>The persons who play from this server's own folder.</summary>
    public List<Player> FindOwners() => FindAll("not is_resident and not is_guest order by id");

    /// <summary>The ids of the first players whose names begin so, in capitals or not.</summary>
    public List<int> SearchName(string beginning, int most) => database.Query(
        "select id from players where name collate nocase between $1 and $1 || char(0x10FFFF) order by name collate nocase, id limit $2",
        row => row.GetInt32(0),
        beginning, most);

    public Player? FindByOpenId(string openId) =>
        int.TryParse(openId, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && Find(id) is { } player && player.OpenId == openId ? player : null;

    public Player? FindBySession(string sessionId) => Arrive(FindWhere("session_key = $1", Secrets.Trace(sessionId)));

    public Player? FindByClient(string clientId) => Arrive(FindWhere("client_key = $1", Secrets.Trace(clientId)));

    /// <summary>The account that was prepared to move; none where id or password is wrong.</summary>
    public Player? FindByLinkage(string linkageId, string password)
    {
        var (id, key) = (TypedText.Key(linkageId).ToUpperInvariant(), TypedText.Key(password).ToUpperInvariant());
        return FindWhere("linkage_id = $1 and linkage_key = $2", id, Secrets.Trace(id + key));
    }

    /// <summary>Opens an account; the client id is told this once.</summary>
    public Player Register(string name, string language, out string clientId, bool isResident = false)
    {
        clientId = Secrets.Make();
        var id = database.Query(
            "insert into players (client_key, name, language, registered_at, is_resident, is_guest) values ($1, $2, $3, $4, $5, $6) returning id",
            row => row.GetInt32(0),
            Secrets.Trace(clientId), name, language, time.GetServerTime(), isResident, hasGuests);
        return Find(id[0])!;
    }

    /// <summary>Lets the player in anew; the session before this one ends.</summary>
    public string StartSession(Player player)
    {
        var sessionId = Secrets.Make();
        database.Execute("update players set session_key = $1 where id = $2", Secrets.Trace(sessionId), player.Id);
        return sessionId;
    }

    /// <summary>Prepares the account for another device; an id and password given out earlier are void.</summary>
    public (string Id, string Password) IssueLinkage(Player player)
    {
        var id = Secrets.MakeReadable(LinkageIdLength);
        var password = Secrets.MakeReadable(LinkagePasswordLength);
        database.Execute("update players set linkage_id = $1, linkage_key = $2, is_moving = 0 where id = $3", id, Secrets.Trace(id + password), player.Id);
        return (id, password);
    }

    /// <summary>Moves the account to a device that gets a new client id; the old device is shut out. The answer may get lost, so the password stays good until that id is used.</summary>
    public string Move(Player player)
    {
        var clientId = Secrets.Make();
        database.Execute(
            "insert or ignore into left_devices select client_key from players where id = $1 union select session_key from players where id = $1 and session_key is not null",
            player.Id);
        database.Execute(
            "update players set client_key = $1, session_key = null, is_moving = 1, is_guest = $2 where id = $3",
            Secrets.Trace(clientId), hasGuests, player.Id);
        return clientId;
    }

    /// <summary>Turns away a device whose client or session id opens no account, and tells it if that has moved.</summary>
    public Refusal Refuse(string id) => new(
        ResultCode.InvalidSession,
        database.Query("select 1 from left_devices where key = $1", _ => Moved, Secrets.Trace(id)).SingleOrDefault());

    private static Player Read(SqliteDataReader row) => new()
    {
        Id = row.GetInt32(0),
        Name = row.GetString(1),
        Language = row.GetString(2),
        RegisteredAt = row.GetDateTime(3),
        PlateId = row.GetInt32(4),
        Level = row.GetInt32(5),
        Exp = row.GetInt32(6),
        FreeCrystal = row.GetInt32(7),
        TollCrystal = row.GetInt32(8),
        Medal = row.GetInt32(9),
        BattleWatchingAllow = row.GetBoolean(10),
        IsResident = row.GetBoolean(11),
    };

    private static object[] ValuesOf(Player player) =>
    [
        player.Id, player.Name, player.Language, player.PlateId, player.Level, player.Exp, player.FreeCrystal, player.TollCrystal, player.Medal,
        player.BattleWatchingAllow,
    ];

    /// <summary>A device has used its identity, which ends a move to it.</summary>
    private Player? Arrive(Player? player)
    {
        if (player is not null)
            database.Execute("update players set is_moving = 0, linkage_id = null, linkage_key = null where id = $1 and is_moving", player.Id);
        return player;
    }

    private Player? FindWhere(string condition, params object?[] values) => FindAll(condition, values).SingleOrDefault();

    private List<Player> FindAll(string condition, params object?[] values) =>
        database.Run(() => database.Query($"select {Columns} from players where {condition}", Read, values).ConvertAll(Track));

    private Player Track(Player player) => database.Track<Player>((player.Id, typeof(Player)), () =>
    {
        var stored = ValuesOf(player);
        return (player, Save);

        void Save()
        {
            var values = ValuesOf(player);
            if (values.SequenceEqual(stored))
                return;
            database.Execute(
                """
                update players set name = $2, language = $3, plate_id = $4, level = $5, exp = $6, free_crystal = $7, toll_crystal = $8, medal = $9,
                    battle_watching_allow = $10 where id = $1
                """,
                stored = values);
        }
    });
}
