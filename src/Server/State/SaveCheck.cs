using Microsoft.Data.Sqlite;
using Server.Cards;
using SQLitePCL;

namespace Server.State;

/// <summary>Finds out whether the server can use what a save holds.</summary>
internal sealed class SaveCheck(MasterTables tables)
{
    /// <summary>Whether players can go on with a file. Only their own documents count: a resident gets new ones.</summary>
    public static bool IsSound(string file) => Passes(file, save =>
        IsWhole(save, "integrity_check") && (IsOfNewerServer(save) || (FindWrongDates(save) is [] && FindDamaged(save) is [])));

    /// <summary>Whether a file can be repaired.</summary>
    public static bool IsWhole(string file) => Passes(file, save => IsWhole(save, "quick_check"));

    /// <summary>Whether nothing was ever saved: a first start may end before it has written anything.</summary>
    public static bool IsBlank(string file) => !File.Exists(file) || Passes(file, save => Ask(save, "select count(*) from sqlite_schema") is 0L);

    public static object? Ask(SqliteConnection save, string question) => Query(save, question, row => row.GetValue(0)).FirstOrDefault();

    /// <summary>Makes a file sound again without a copy: documents that are damaged begin anew, and what has a wrong date is of today.</summary>
    public static void Repair(string file)
    {
        using var save = Database.Connect(file);
        Ask(save, "reindex");
        foreach (var (table, column, isWrong) in FindWrongDates(save))
            Ask(save, $"update {table} set {column} = datetime('now') where {isWrong}");
        foreach (var (playerId, name, _) in FindDamaged(save))
        {
            using var removal = save.CreateCommand();
            removal.CommandText = "delete from documents where player_id = $1 and name = $2";
            removal.Parameters.AddWithValue("$1", playerId);
            removal.Parameters.AddWithValue("$2", name);
            removal.ExecuteNonQuery();
        }
    }

    /// <summary>The cards and shields of the players that are in no table, though a newer server's save may well have them.</summary>
    public HashSet<int> FindUnknownCards(string file)
    {
        using var save = Database.Connect(file);
        return IsOfNewerServer(save) ? [] : [.. ReadDocuments(save).SelectMany(stored => Documents.TryRead(stored.Name, stored.Content, out var document) ? UnknownCards(document) : [])];
    }

    /// <summary>Whether a document can be read and names only cards that there are.</summary>
    public bool CanUse(string name, string content) => Documents.TryRead(name, content, out var document) && !UnknownCards(document).Any();

    /// <param name="save">The file.</param>
    /// <param name="order">Which of SQLite's checks is made: the quick one passes over indexes, which can be made anew.</param>
    private static bool IsWhole(SqliteConnection save, string order) =>
        Ask(save, $"pragma {order}(1)") is "ok"
        && (IsOfNewerServer(save) || (Ask(save, "select count(*) from documents") is long && HasGoodMigrations(save)));

    private static bool IsOfNewerServer(SqliteConnection save) => Ask(save, "pragma user_version") is > (long)Schema.Version;

    /// <summary>A wrong letter in a migration's name would make the save a newer server's.</summary>
    private static bool HasGoodMigrations(SqliteConnection save)
    {
        // The first saves have no list of them.
        if (Ask(save, "select count(*) from sqlite_schema where name = 'migrations'") is 0L)
            return true;
        var applied = Query(save, "select name from migrations", row => row.GetString(0));
        var known = Schema.Migrations.Select(migration => migration.Name).ToList();
        return !applied.Except(known).Any(name => Documents.IsMisspelt(name, known.Except(applied)));
    }

    private static List<(string Table, string Column, string IsWrong)> FindWrongDates(SqliteConnection save) => Query(
        save,
        """
        select tables.name, columns.name from sqlite_schema tables join pragma_table_info(tables.name) columns
        where columns.name glob '*_at' or columns.name glob '*_until' or columns.name = 'latest'
        """,
        row => (Table: row.GetString(0), Column: row.GetString(1), IsWrong: $"date({row.GetString(1)}) is not substr({row.GetString(1)}, 1, 10)"))
        .FindAll(date => Ask(save, $"select exists (select 1 from {date.Table} where {date.IsWrong})") is 1L);

    private static List<(int PlayerId, string Name, string Content)> FindDamaged(SqliteConnection save) =>
        ReadDocuments(save).FindAll(stored => !Documents.TryRead(stored.Name, stored.Content, out _));

    /// <summary>Those of the players themselves. The first saves knew no others.</summary>
    private static List<(int PlayerId, string Name, string Content)> ReadDocuments(SqliteConnection save)
    {
        var knowsResidents = Ask(save, "select exists (select 1 from pragma_table_info('players') where name = 'is_resident')") is 1L;
        return Query(
            save,
            "select player_id, name, content from documents" + (knowsResidents ? " where player_id in (select id from players where not is_resident)" : ""),
            row => (row.GetInt32(0), row.GetString(1), row.GetString(2)));
    }

    /// <summary>On a drive that has to wake up the first read may fail, which is no damage yet.</summary>
    private static bool Passes(string file, Func<SqliteConnection, bool> test) => File.Exists(file) && (Try(file, test) || Try(file, test));

    private static bool Try(string file, Func<SqliteConnection, bool> test)
    {
        try
        {
            using var save = Database.Connect(file);
            return test(save);
        }
        catch (SqliteException error) when (Copies.IsDamage(error) || error.SqliteErrorCode == raw.SQLITE_ERROR)
        {
            // A table is missing, or the file itself is damaged.
            return false;
        }
    }

    private static List<T> Query<T>(SqliteConnection save, string question, Func<SqliteDataReader, T> read)
    {
        using var command = save.CreateCommand();
        command.CommandText = question;
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    private IEnumerable<int> UnknownCards(IDocument? document) => (document switch
    {
        Collection owned => owned.Cards.Keys.Concat(owned.Shields.Keys),
        DeckList decks => decks.Decks.SelectMany(deck => deck.Cards.Values.Concat(deck.Shields.Values)),
        _ => [],
    }).Where(id => !tables.Cards.ContainsKey(id) && !tables.Shields.ContainsKey(id));
}
