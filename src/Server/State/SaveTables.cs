using Microsoft.Data.Sqlite;

namespace Server.State;

/// <summary>Gives a save the tables of this version. What damage has changed of them is told from the migrations and put right.</summary>
internal static class SaveTables
{
    private static readonly Lazy<Plan> plan = new(Plan.Make);

    /// <summary>The columns of moments are called so.</summary>
    public static IEnumerable<(string Table, string Name)> DateColumns => plan.Value.Columns.Where(column =>
        column.Name.EndsWith("_at", StringComparison.Ordinal) || column.Name.EndsWith("_until", StringComparison.Ordinal) || column.Name == "latest");

    public static bool IsOfNewerServer(SqliteConnection save)
    {
        var (applied, known) = (FindApplied(save), plan.Value.Migrations.Keys);
        return save.Ask("pragma user_version") is > (long)Schema.Version
            || applied.Exists(name => !known.Contains(name) && !Documents.IsMisspelt(name, known.Except(applied)));
    }

    /// <summary>Puts a wrong letter in the text of the schema right, which may keep the whole file from being read.</summary>
    public static void RestoreSchema(SqliteConnection save)
    {
        save.Execute("pragma writable_schema = on");
        if (!IsOfNewerServer(save))
        {
            foreach (var wrong in FindParts(save).Except(plan.Value.Parts))
            {
                if (plan.Value.Parts.Find(part => Documents.IsMisspelt($"{wrong}", [$"{part}"])) is { } right)
                {
                    save.Execute(
                        "update sqlite_schema set type = $1, name = $2, tbl_name = $3, sql = $4 where (type, name, tbl_name) = ($5, $6, $7)",
                        right.Type, right.Name, right.Table, right.Sql, wrong.Type, wrong.Name, wrong.Table);
                }
            }
        }

        save.Execute("pragma writable_schema = reset");
    }

    /// <summary>Applies the migrations that a save lacks. False where a table or column is gone.</summary>
    /// <param name="save">The file.</param>
    /// <param name="mayLose">Whether such a table is made anew, unless it is one of the two that hold the players.</param>
    public static bool Complete(SqliteConnection save, bool mayLose = false)
    {
        if (IsIncomplete(save))
            RestoreNames(save);
        RestoreSchema(save);
        Migrate(save);
        if (mayLose)
            AddTables(save);
        if (IsIncomplete(save))
            return false;

        // Indexes and triggers hold nothing of their own, so those that differ are made anew.
        foreach (var part in FindParts(save).Except(plan.Value.Parts).Where(part => part.CanGo))
            save.Execute($"drop {part.Type} {Quote(part.Name)}");
        foreach (var part in plan.Value.Parts.Except(FindParts(save)).Where(part => part.CanGo))
            save.Execute(part.Sql!);
        return true;
    }

    private static bool IsIncomplete(SqliteConnection save) => plan.Value.Columns.Except(FindColumns(save)).Any();

    /// <summary>Tables and columns that are wrong by a letter get their names back.</summary>
    private static void RestoreNames(SqliteConnection save)
    {
        foreach (var (wrong, right) in FindMisspelt(FindColumns(save).Select(column => column.Table), plan.Value.Columns.Select(column => column.Table)))
            save.Execute($"alter table {Quote(wrong)} rename to {right}");
        foreach (var table in plan.Value.Columns.GroupBy(column => column.Table, column => column.Name))
        {
            foreach (var (wrong, right) in FindMisspelt(FindColumns(save).Where(column => column.Table == table.Key).Select(column => column.Name), table))
                save.Execute($"alter table {table.Key} rename column {Quote(wrong)} to {right}");
        }
    }

    private static void AddTables(SqliteConnection save)
    {
        var known = FindParts(save).ConvertAll(part => part.Name);
        foreach (var table in plan.Value.Parts.Where(part => part.Type == "table" && part.Name is not ("players" or "documents") && !known.Contains(part.Name)))
            save.Execute(table.Sql!);
    }

    private static void Migrate(SqliteConnection save)
    {
        save.Execute(Plan.List);
        foreach (var (wrong, right) in FindMisspelt(FindApplied(save), plan.Value.Migrations.Keys))
            save.Execute("update migrations set name = $2 where name = $1", wrong, right);
        var applied = FindApplied(save);
        foreach (var migration in Schema.Migrations.Where(migration => !applied.Contains(migration.Name)))
        {
            // The first saves have no list, and damage may have taken something out of it.
            var made = plan.Value.Migrations[migration.Name];
            if (made.Count == 0 || made.Except(FindNames(save)).Any())
                save.Execute(migration.Statements);
            save.Execute("insert into migrations values ($1)", migration.Name);
        }

        if (save.Ask("pragma user_version") is not (long)Schema.Version)
            save.Execute($"pragma user_version = {Schema.Version}");
    }

    private static List<string> FindApplied(SqliteConnection save) =>
        FindColumns(save).Contains(("migrations", "name")) ? save.Query("select name from migrations", row => row.GetString(0)) : [];

    private static List<Part> FindParts(SqliteConnection save) => save.Query(
        "select type, name, tbl_name, sql from sqlite_schema where name <> 'sqlite_sequence' order by rowid",
        row => new Part(row.GetString(0), row.GetString(1), row.GetString(2), row.IsDBNull(3) ? null : row.GetString(3)));

    private static List<(string Table, string Name)> FindColumns(SqliteConnection save) => save.Query(
        "select tables.name, columns.name from sqlite_schema tables join pragma_table_info(tables.name) columns where tables.type = 'table'",
        row => (row.GetString(0), row.GetString(1)));

    private static IEnumerable<string> FindNames(SqliteConnection save) =>
        [.. FindParts(save).Select(part => part.Name), .. FindColumns(save).Select(column => $"{column.Table}.{column.Name}")];

    private static IEnumerable<(string Wrong, string Right)> FindMisspelt(IEnumerable<string> found, IEnumerable<string> known) =>
        from wrong in found.Except(known)
        from right in known.Except(found)
        where Documents.IsMisspelt(wrong, [right])
        select (wrong, right);

    private static string Quote(string name) => $"\"{name.Replace("\"", "\"\"", StringComparison.Ordinal)}\"";

    /// <summary>A table, index or trigger. SQLite makes some indexes by itself, without a statement.</summary>
    private sealed record Part(string Type, string Name, string Table, string? Sql)
    {
        /// <summary>Not public, since a record prints its public members, by which misspelt ones are found.</summary>
        internal bool CanGo => Type != "table" && Sql is not null;
    }

    /// <param name="Migrations">The names of all that each of them makes.</param>
    /// <param name="Parts">All that there is after them.</param>
    /// <param name="Columns">Likewise.</param>
    private sealed record Plan(Dictionary<string, List<string>> Migrations, List<Part> Parts, List<(string Table, string Name)> Columns)
    {
        public const string List = "create table if not exists migrations (name text primary key) without rowid";

        public static Plan Make()
        {
            using var empty = new SqliteConnection("Data Source=:memory:");
            empty.Open();
            empty.Execute(List);
            var migrations = new Dictionary<string, List<string>>();
            foreach (var migration in Schema.Migrations)
            {
                var before = FindNames(empty);
                empty.Execute(migration.Statements);
                migrations.Add(migration.Name, [.. FindNames(empty).Except(before)]);
            }

            return new Plan(migrations, FindParts(empty), FindColumns(empty));
        }
    }
}
