namespace Engine;

/// <summary>
/// Work beside the frame: reading, decoding, waiting for others. Start it on the main thread; the outcome comes back there
/// with the arrivals of a frame.
/// </summary>
public static class Background
{
    /// <summary>
    /// How many jobs of this thread's stage are under way. A run that is faster than real time steps no frame until there are none,
    /// else time limits would end what had no time to finish.
    /// </summary>
    public static int Count => Arrivals.OpenJobs;

    private static Arrivals Arrivals => Stage.Current.Service<Arrivals>();

    /// <summary>Counts work that runs by other means, such as a request, until the result is disposed of; any thread may do that.</summary>
    internal static IDisposable Begin() => new OpenJob(Arrivals);

    /// <summary>Runs a job on another thread.</summary>
    /// <param name="job">Must touch nothing that the main thread changes.</param>
    /// <param name="done">Gets the result on the main thread.</param>
    /// <param name="failed">Gets the error on the main thread; without it the error is logged.</param>
    public static void Run<T>(Func<T> job, Action<T> done, Action<Exception>? failed = null)
    {
        var arrivals = Arrivals;
        var open = new OpenJob(arrivals);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            // The outcome is on its way before the job counts as closed, so whoever waits for it needs just one more frame.
            using (open)
            {
                try
                {
                    var result = job();
                    arrivals.Post(() => done(result));
                }
                catch (Exception error)
                {
                    arrivals.Post(() => (failed ?? LogError)(error));
                }
            }
        });
    }

    /// <summary>Runs a job on another thread that has no result to bring back. An error is logged.</summary>
    public static void Run(Action job) => Run(
        () =>
        {
            job();
            return true;
        },
        _ => { });

    private static void LogError(Exception error) => Log.Failure("Background job", error);

    private sealed class OpenJob : IDisposable
    {
        private Arrivals? arrivals;

        public OpenJob(Arrivals arrivals)
        {
            this.arrivals = arrivals;
            arrivals.Open();
        }

        public void Dispose() => Interlocked.Exchange(ref arrivals, null)?.Close();
    }
}
