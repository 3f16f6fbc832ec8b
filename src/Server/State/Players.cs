using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Server.State;

/// <summary>All accounts. A player's device holds a client id for good and a session id since its last start.</summary>
internal sealed class Players(Database database, TimeProvider time)
{
    private const int LinkageIdLength = 10;
    private const int LinkagePasswordLength = 12;

    private const string Columns =
        "id, name, language, registered_at, plate_id, level, exp, free_crystal, toll_crystal, medal, battle_watching_allow";

    public Player? Find(int id) => FindWhere("id = $1", id);

    public Player? FindByOpenId(string openId) =>
        int.TryParse(openId, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && Find(id) is { } player && player.OpenId == openId ? player : null;

    public Player? FindBySession(string sessionId) => FindWhere("session_key = $1", Secrets.Trace(sessionId));

    public Player? FindByClient(string clientId) => FindWhere("client_key = $1", Secrets.Trace(clientId));

    /// <summary>The account that was prepared to move; none where id or password is wrong.</summary>
    public Player? FindByLinkage(string linkageId, string password) =>
        FindWhere("linkage_id = $1 and linkage_key = $2", linkageId, Secrets.Trace(linkageId + password));

    /// <summary>Opens an account; the client id is told this once.</summary>
    public Player Register(string name, string language, out string clientId)
    {
        clientId = Secrets.Make();
        var id = database.Query(
            "insert into players (client_key, name, language, registered_at) values ($1, $2, $3, $4) returning id",
            row => row.GetInt32(0),
            Secrets.Trace(clientId), name, language, time.GetServerTime());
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
        database.Execute("update players set linkage_id = $1, linkage_key = $2 where id = $3", id, Secrets.Trace(id + password), player.Id);
        return (id, password);
    }

    /// <summary>Moves the account to a device that gets a new client id; the old device is shut out.</summary>
    public string Move(Player player)
    {
        var clientId = Secrets.Make();
        database.Execute(
            "update players set client_key = $1, session_key = null, linkage_id = null, linkage_key = null where id = $2",
            Secrets.Trace(clientId), player.Id);
        return clientId;
    }

    public void Save(Player player) => database.Execute(
        """
        update players set name = $2, language = $3, plate_id = $4, level = $5, exp = $6, free_crystal = $7, toll_crystal = $8, medal = $9,
            battle_watching_allow = $10 where id = $1
        """,
        player.Id, player.Name, player.Language, player.PlateId, player.Level, player.Exp, player.FreeCrystal, player.TollCrystal, player.Medal,
        player.BattleWatchingAllow);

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
    };

    private Player? FindWhere(string condition, params ReadOnlySpan<object?> values) =>
        database.Query($"select {Columns} from players where {condition}", Read, values).SingleOrDefault();
}
