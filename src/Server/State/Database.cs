using Microsoft.Data.Sqlite;

namespace Server.State;

/// <summary>
/// All that lasts, in one file. One piece of work goes on at a time, and it happens whole or not at all,
/// so what is done inside <see cref="Run{T}"/> needs no lock of its own.
/// </summary>
internal sealed class Database : IDisposable
{
    private readonly Lock gate = new();
    private readonly SqliteConnection connection;
    private bool isRunning;

    public Database(string file)
    {
        var place = new SqliteConnectionStringBuilder { DataSource = file, Pooling = false };
        connection = new SqliteConnection(place.ToString());
        try
        {
            connection.Open();
            Execute("pragma journal_mode = wal");
            Execute("pragma synchronous = normal");
            Run(Update);
        }
        catch (SqliteException error)
        {
            connection.Dispose();
            throw new IOException($"{file}: {error.Message}", error);
        }
    }

    /// <summary>Does a piece of work; what an exception interrupts is undone. Work within work belongs to the outer one.</summary>
    public T Run<T>(Func<T> work)
    {
        lock (gate)
        {
            if (isRunning)
                return work();
            using var transaction = connection.BeginTransaction();
            isRunning = true;
            try
            {
                var outcome = work();
                transaction.Commit();
                return outcome;
            }
            finally
            {
                isRunning = false;
            }
        }
    }

    /// <inheritdoc cref="Run{T}"/>
    public void Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    /// <summary>Carries out a statement whose parameters are called $1, $2 and so on.</summary>
    public int Execute(string statement, params ReadOnlySpan<object?> values)
    {
        using var command = Prepare(statement, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>The rows that a statement finds, each read by the given function.</summary>
    public List<T> Query<T>(string statement, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using var command = Prepare(statement, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    public void Dispose() => connection.Dispose();

    private SqliteCommand Prepare(string statement, ReadOnlySpan<object?> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = statement;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }

    private void Update()
    {
        var version = Query("pragma user_version", row => row.GetInt32(0))[0];
        if (version > Schema.Steps.Length)
            throw new InvalidDataException($"{connection.DataSource} was written by a newer server");
        foreach (var step in Schema.Steps[version..])
            Execute(step);
        Execute($"pragma user_version = {Schema.Steps.Length}");
    }
}
