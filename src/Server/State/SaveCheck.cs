using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Server.Cards;
using SQLitePCL;

namespace Server.State;

/// <summary>Finds out whether the server can use what a save holds, and puts right what it can.</summary>
internal sealed partial class SaveCheck(MasterTables tables)
{
    /// <summary>
    /// Puts right what costs the players nothing, such as a name that is wrong by a letter or the date of a message, and tells whether they can go on with
    /// the file then. Only their own documents count: a resident gets new ones.
    /// </summary>
    public static bool MakeSound(string file) => Passes(file, save =>
    {
        if (!IsWhole(save))
            return false;
        if (SaveTables.IsOfNewerServer(save))
            return true;
        using var mending = save.BeginTransaction(deferred: true);
        if (IsBlank(save) || !SaveTables.Complete(save))
            return false;
        // When a player came decides what they are offered, so that date has to be their own.
        MendDates(save, ofPlayers: false);
        var damaged = FindDamaged(save);
        foreach (var (playerId, wrong, _) in damaged)
        {
            if (Schema.Documents.Keys.FirstOrDefault(name => Documents.IsMisspelt(wrong, [name])) is { } right)
                save.Execute("update or ignore documents set name = $3 where player_id = $1 and name = $2", playerId, wrong, right);
        }

        mending.Commit();
        return save.Ask($"select exists (select 1 from players where {IsWrong("registered_at")})") is 0L && (damaged is [] || FindDamaged(save) is []);
    });

    public static bool IsOfNewerServer(string file) => Passes(file, SaveTables.IsOfNewerServer);

    /// <summary>Whether nothing was ever saved: a first start may end before it has written anything.</summary>
    public static bool IsBlank(string file) => !File.Exists(file) || Passes(file, IsBlank);

    /// <summary>Makes a file sound again without a copy: what is damaged or gone begins anew. False where too little is left.</summary>
    public static bool Repair(string file) => Passes(file, save =>
    {
        // The quick check passes over indexes, which can be made anew.
        if (save.Ask("pragma quick_check(1)") is not "ok")
            return false;
        using var repair = save.BeginTransaction();
        save.Execute("reindex");
        if (!SaveTables.IsOfNewerServer(save))
        {
            if (!SaveTables.Complete(save, mayLose: true))
                return false;
            MendDates(save, ofPlayers: true);
            foreach (var (playerId, name, _) in FindDamaged(save))
                save.Execute("delete from documents where player_id = $1 and name = $2", playerId, name);
        }

        repair.Commit();
        return true;
    });

    /// <summary>The cards and shields of the players that are in no table, though a newer server's save may well have them.</summary>
    public HashSet<int> FindUnknownCards(string file)
    {
        using var save = Database.Connect(file);
        return SaveTables.IsOfNewerServer(save) ? [] : [.. ReadDocuments(save).SelectMany(stored => Documents.TryRead(stored.Name, stored.Content, out var document) ? UnknownCards(document) : [])];
    }

    /// <summary>Whether a document can be read and names only cards that there are.</summary>
    public bool CanUse(string name, string content) => Documents.TryRead(name, content, out var document) && !UnknownCards(document).Any();

    [GeneratedRegex(@"^row (\d+) missing from index (\w+)$")]
    private static partial Regex UnlistedRow { get; }

    /// <summary>An index that differs from its table is made anew. Only where a player's own name or key differs, nobody knows which of the two is right.</summary>
    private static bool IsWhole(SqliteConnection save)
    {
        var faults = save.Query("pragma integrity_check", row => row.GetString(0));
        if (faults is ["ok"])
            return true;
        if (!faults.TrueForAll(fault => UnlistedRow.Match(fault) is { Success: true, Groups: var row } && !IsPlayer(row[1].Value, row[2].Value)))
            return false;
        save.Execute("reindex");
        return save.Ask("pragma integrity_check(1)") is "ok" && save.Ask("pragma foreign_key_check") is null;

        bool IsPlayer(string place, string index) =>
            save.Ask($"select tbl_name from sqlite_schema where name = '{index}'") is "players"
            && save.Ask($"select is_resident from players not indexed order by id limit 1 offset {place} - 1") is 0L;
    }

    private static bool IsBlank(SqliteConnection save) => save.Ask("select count(*) from sqlite_schema") is 0L;

    /// <summary>What has a wrong date is of today.</summary>
    private static void MendDates(SqliteConnection save, bool ofPlayers)
    {
        foreach (var (table, column) in SaveTables.DateColumns)
            save.Execute($"update {table} set {column} = datetime('now') where {IsWrong(column)}" + (table == "players" && !ofPlayers ? " and is_resident" : ""));
    }

    private static string IsWrong(string date) => $"date({date}) is not substr({date}, 1, 10)";

    private static List<(int PlayerId, string Name, string Content)> FindDamaged(SqliteConnection save) =>
        ReadDocuments(save).FindAll(stored => !Documents.TryRead(stored.Name, stored.Content, out _));

    /// <summary>Those of the players themselves.</summary>
    private static List<(int PlayerId, string Name, string Content)> ReadDocuments(SqliteConnection save) => save.Query(
        "select player_id, name, content from documents where player_id in (select id from players where not is_resident)",
        row => (row.GetInt32(0), row.GetString(1), row.GetString(2)));

    /// <summary>On a drive that has to wake up the first read may fail, which is no damage yet. Nor is a wrong letter in the schema.</summary>
    private static bool Passes(string file, Func<SqliteConnection, bool> test) => File.Exists(file) && (Try(file, test) ?? Try(file, save =>
    {
        SaveTables.RestoreSchema(save);
        return test(save);
    })) is true;

    /// <summary>Null where the file itself is damaged, a table is missing, or two rows have become the same where each has to be unique.</summary>
    private static bool? Try(string file, Func<SqliteConnection, bool> test)
    {
        try
        {
            using var save = Database.Connect(file);
            return test(save);
        }
        catch (SqliteException error) when (Copies.IsDamage(error) || error.SqliteErrorCode is raw.SQLITE_ERROR or raw.SQLITE_CONSTRAINT)
        {
            return null;
        }
    }

    private IEnumerable<int> UnknownCards(IDocument? document) => (document switch
    {
        Collection owned => owned.Cards.Keys.Concat(owned.Shields.Keys),
        DeckList decks => decks.Decks.SelectMany(deck => deck.Cards.Values.Concat(deck.Shields.Values)),
        _ => [],
    }).Where(id => !tables.Cards.ContainsKey(id) && !tables.Shields.ContainsKey(id));
}
