using Microsoft.Data.Sqlite;

namespace Server.State;

/// <summary>Carries out statements whose parameters are called $1, $2 and so on.</summary>
internal static class Statements
{
    public static int Execute(this SqliteConnection connection, string statement, params ReadOnlySpan<object?> values)
    {
        using var command = Prepare(connection, statement, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>The rows that a statement finds, each read by the given function.</summary>
    public static List<T> Query<T>(this SqliteConnection connection, string statement, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using var command = Prepare(connection, statement, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>The first value that a statement finds.</summary>
    public static object? Ask(this SqliteConnection connection, string question) => connection.Query(question, row => row.GetValue(0)).FirstOrDefault();

    private static SqliteCommand Prepare(SqliteConnection connection, string statement, ReadOnlySpan<object?> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = statement;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }
}
