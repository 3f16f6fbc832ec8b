using Microsoft.Data.Sqlite;

namespace Server.State;

/// <summary>
/// All that lasts, in one file. One piece of work goes on at a time, and it happens whole or not at all,
/// so what is done inside <see cref="Run{T}"/> needs no lock of its own.
/// </summary>
internal sealed class Database : IDisposable
{
    private readonly Lock gate = new();
    private readonly SaveFolder folder;
    private readonly Copies copies;
    private readonly SqliteConnection connection;
    private Work? current;

    /// <exception cref="IOException">The file cannot be used: it is damaged, locked or of a newer server. The message is for the player.</exception>
    public Database(string folder, TimeProvider time, Action<string> log)
    {
        this.folder = new SaveFolder(folder, isOwn: true);
        var file = Path.Combine(folder, "server.db");
        copies = new Copies(file, time, log);
        try
        {
            RestoredFrom = copies.Mend();
            connection = Connect(file);
            Execute("pragma journal_mode = wal");
            Execute("pragma synchronous = normal");
            copies.Begin();
        }
        catch (Exception error)
        {
            connection?.Dispose();
            this.folder.Dispose();
            if (error is SqliteException)
                throw new IOException(SaveFolder.Explain(error, folder), error);
            throw;
        }
    }

    /// <inheritdoc cref="Copies.Mend"/>
    public DateTime? RestoredFrom { get; }

    public static SqliteConnection Connect(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    /// <summary>Does a piece of work; what an exception interrupts is undone. Work within work belongs to the outer one.</summary>
    public T Run<T>(Func<T> work)
    {
        lock (gate)
        {
            if (current is not null)
                return work();
            var running = current = new Work();
            T outcome;
            try
            {
                using var transaction = connection.BeginTransaction();
                outcome = work();
                running.Save();
                transaction.Commit();
            }
            catch
            {
                current = null;
                running.Undo();
                throw;
            }

            current = null;
            running.Finish();
            return outcome;
        }
    }

    /// <inheritdoc cref="Run{T}"/>
    public void Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    /// <summary>Does something that cannot be taken back, such as sending, once the work has committed; at once where none goes on.</summary>
    public void AfterCommit(Action action)
    {
        lock (gate)
        {
            if (current is null)
                action();
            else
                current.AfterCommit.Add(action);
        }
    }

    /// <summary>Does something while no work goes on in another thread, without a transaction.</summary>
    public void Exclusively(Action action)
    {
        lock (gate)
            action();
    }

    /// <summary>Takes a change to memory back if the work fails.</summary>
    public void OnRollback(Action undo) => Exclusively(() => current?.OnRollback.Add(undo));

    /// <summary>The one object that the running work has under this key. It is loaded on first use, and its own action saves it before the commit.</summary>
    public T Track<T>(object key, Func<(T Value, Action Save)> load) where T : class => Run(() =>
    {
        if (!current!.Tracked.TryGetValue(key, out var tracked))
            current.Tracked.Add(key, tracked = load());
        return (T)tracked.Value;
    });

    /// <summary>Saves what is tracked ahead of the commit, and counts the rows that were written since the file was opened.</summary>
    public long Flush()
    {
        current?.Save();
        return Query("select total_changes()", row => row.GetInt64(0))[0];
    }

    /// <inheritdoc cref="Statements"/>
    public int Execute(string statement, params ReadOnlySpan<object?> values) => connection.Execute(statement, values);

    /// <inheritdoc cref="Statements.Query"/>
    public List<T> Query<T>(string statement, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values) => connection.Query(statement, read, values);

    public void Dispose()
    {
        copies.Dispose();
        lock (gate)
            connection.Dispose();
        folder.Dispose();
    }

    private sealed class Work
    {
        public Dictionary<object, (object Value, Action Save)> Tracked { get; } = [];

        public List<Action> AfterCommit { get; } = [];

        public List<Action> OnRollback { get; } = [];

        public void Save()
        {
            foreach (var (_, save) in Tracked.Values)
                save();
        }

        public void Finish() => AfterCommit.ForEach(action => action());

        public void Undo()
        {
            for (var i = OnRollback.Count - 1; i >= 0; i--)
                OnRollback[i]();
        }
    }
}
