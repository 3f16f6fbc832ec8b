using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Server.Api;
using Server.Battle;
using Server.Channels;
using Server.Faults;
using Server.Resources;
using Server.Shop;
using Server.State;

namespace Server;

/// <summary>A game server of its own on this machine: API, channels and resources behind one address.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private readonly WebApplication app;
    private readonly World world;

    private GameServer(WebApplication app, World world, RequestLog requests, string entrance)
    {
        this.app = app;
        this.world = world;
        Requests = requests;
        Address = new Uri(new Uri(app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First()), entrance);
    }

    /// <summary>Unless the server is open, whoever knows it gets in.</summary>
    public Uri Address { get; }

    /// <summary>Where the game asks first; everything else is told from there.</summary>
    public Uri ApiAddress => new(Address, "api/");

    public FaultSwitches Faults => world.Faults;

    public RequestLog Requests { get; }

    /// <summary>Sockets count their messages, so that a run without real time can wait for those on their way.</summary>
    public ChannelTraffic Traffic => world.Channels.Traffic;

    /// <summary>The computer is working out a choice, for which a run without real time has to wait too.</summary>
    public bool IsThinking => world.Rooms.Thinker.Busy > 0;

    public BattleInspector Battles => new(world);

    /// <summary>For tests and benchmarks that set a state up without playing for it.</summary>
    internal World World => world;

    /// <exception cref="IOException">The port is taken, or the data cannot be used.</exception>
    public static async Task<GameServer> StartAsync(GameServerOptions options)
    {
        if (options.ReadsAhead)
            _ = Task.Run(() => Scenarios.All);
        var world = new World(options);
        var requests = new RequestLog();
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, options.Port));
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();
        var gate = new LocalGate(options.IsOpen);

        app.Use(async (context, next) =>
        {
            // Whatever still waits when the server ends would keep it from ending.
            await using var end = app.Lifetime.ApplicationStopping.Register(context.Abort);
            await next(context);
        });
        app.Use(gate.PassAsync);
        app.UseWebSockets();
        app.Use(new FaultGate(world.Faults, options.IsUnderTest ? requests : null, world.Time).PassAsync);
        app.UseContent(world.Content);
        app.UseRouting();
        new Pages(options.PlayerFolder ?? options.DataFolder, options.IsOpen).AddTo(app);
        app.MapSetPages(world.Tables);
        app.MapApi(world);
        world.Channels.AddTo(app);
        try
        {
            await app.StartAsync();
        }
        catch (Exception error)
        {
            await app.DisposeAsync();
            world.Dispose();
            // Some ports the system keeps to itself.
            if (error is SocketException)
                throw new IOException(error.Message, error);
            throw;
        }

        return new GameServer(app, world, requests, gate.Entrance);
    }

    /// <summary>Opens an account that has the first hours of the game behind it.</summary>
    public PreparedAccount Prepare(PreparedPlayer kind, string name, string language) => world.Database.Run(() => PreparedPlayers.Make(world, kind, name, language));

    /// <summary>Those who have begun in the folder that the server's data lies in, the last one who played first.</summary>
    public IEnumerable<(string OpenId, string Name, DateTimeOffset SeenAt)> FindOwners() => world.Database
        .Run(() => world.Players.FindOwners().ConvertAll(player => (player.OpenId, player.Name, SeenAt: world.Community.Profiles.SeenAt(player).WithOffset())))
        .OrderByDescending(owner => owner.SeenAt);

    /// <summary>Gives a player whose device has forgotten them a new client id.</summary>
    public PreparedAccount LetIn(string openId) => world.Database.Run(() => new PreparedAccount(world.Players.Move(world.Players.FindByOpenId(openId)!), openId));

    /// <summary>Ends every connection and closes the files.</summary>
    public async ValueTask DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
        world.Dispose();
    }

    /// <summary>The process belongs to the game, which alone decides when it ends.</summary>
    private sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
