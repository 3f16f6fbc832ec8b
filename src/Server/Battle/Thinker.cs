using Server.Battle.Rules;
using Server.State;

namespace Server.Battle;

/// <summary>Lets the computer think beside the server's work, so that no call and no other room waits for it.</summary>
internal sealed class Thinker(Database database, Action<string> log) : IDisposable
{
    private int busy;
    private bool isDisposed;

    /// <summary>The choices that have not yet been taken.</summary>
    public int Busy => Volatile.Read(ref busy);

    /// <param name="take">Runs as a piece of work of its own. It gets no choice if the thinking has failed.</param>
    public void Think(Func<Choice> think, Action<Choice?> take) => database.AfterCommit(() =>
    {
        Interlocked.Increment(ref busy);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            Choice? choice = null;
            Try(() => choice = think());
            Try(() => database.Exclusively(() =>
            {
                if (!isDisposed)
                    database.Run(() => take(choice));
            }));
            Interlocked.Decrement(ref busy);
        });
    });

    public void Dispose() => database.Exclusively(() => isDisposed = true);

    private void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            log($"The computer's choice failed: {error}");
        }
    }
}
