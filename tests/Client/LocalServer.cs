using System.Collections.Concurrent;
using Engine;
using Server;
using Server.State;

namespace Client.Tests;

/// <summary>The real server for one test, with an empty world of its own and the test's time.</summary>
internal sealed class LocalServer : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("client-").FullName;

    /// <param name="time">The test's.</param>
    /// <param name="content">What it hands out; else the test publishes its own.</param>
    public LocalServer(TimeProvider time, string? content = null)
    {
        ContentFolder = content ?? Path.Combine(folder, "content");
        var options = new GameServerOptions
        {
            DataFolder = Path.Combine(folder, "data"),
            ContentFolder = ContentFolder,
            Time = time,
            IsUnderTest = true,
            Log = Log.Enqueue,
        };

        // A test of the game stays on its thread, as the game does.
        Game = Task.Run(() => GameServer.StartAsync(options)).GetAwaiter().GetResult();
    }

    public GameServer Game { get; }

    /// <summary>Holds the files that the server hands out under "/content".</summary>
    public string ContentFolder { get; }

    /// <summary>What the server has to say, about calls that break the contract above all.</summary>
    public ConcurrentQueue<string> Log { get; } = new();

    /// <summary>Where sockets connect.</summary>
    public string SocketAddress => $"ws://{Game.Address.Authority}{Game.Address.AbsolutePath.TrimEnd('/')}";

    /// <summary>Whether nothing is on its way between the game and this server, but for what a fault holds back.</summary>
    public bool IsAtRest
    {
        get
        {
            var (sockets, traffic) = (Stage.Current.Service<SocketTraffic>(), Game.Traffic);
            return Background.Count <= Game.Faults.Held && sockets.Sent <= traffic.Handled && traffic.Sent <= sockets.Received;
        }
    }

    /// <summary>Gives the account that the game has just opened its cards and decks, which takes it past the tutorial.</summary>
    public void GiveBeginnerCards()
    {
        var world = Game.World;
        world.Database.Run(() => PreparedPlayers.CollectBeginnerCards(world, world.Players.FindByClient(ClientIdHelper.ClientId!)!));
    }

    public void Dispose()
    {
        Task.Run(Game.DisposeAsync().AsTask).GetAwaiter().GetResult();
        Directory.Delete(folder, true);
    }
}
