using Desktop.Scripts;
using Engine;
using Server;

namespace Desktop.Pacing;

/// <summary>One server and one clock for several games. They make each frame one after another, so that a journey repeats itself.</summary>
internal sealed class SharedPace : IDisposable
{
    private readonly IReadOnlyCollection<GameProcess> games;

    /// <exception cref="IOException">The server cannot start.</exception>
    public SharedPace(Options options, IReadOnlyCollection<GameProcess> games, Action<string> log)
    {
        this.games = games;
        Time = new SteppedTime(options.Date);
        Server = OwnServer.StartAsync(options, Time, log).GetAwaiter().GetResult();
    }

    public SteppedTime Time { get; }

    public GameServer Server { get; }

    private IEnumerable<GameProcess> Running => games.Where(game => game.IsRunning);

    public void Next(TimeSpan length)
    {
        AwaitWork();
        Time.Advance(length);
        foreach (var game in Running)
        {
            AwaitWork();
            if (game.IsRunning)
                game.Tick(length);
        }
    }

    public void Dispose() => Server.DisposeAsync().AsTask().Wait();

    private void AwaitWork()
    {
        while (WorkWatch.IsUnderWay(Running.Aggregate(default(Work), (sum, game) => sum + game.Work), Server))
        {
            foreach (var game in Running)
                game.Settle();
        }
    }
}
