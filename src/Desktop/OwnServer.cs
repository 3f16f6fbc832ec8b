using Server;

namespace Desktop;

/// <summary>The server that comes with the game.</summary>
internal static class OwnServer
{
    /// <summary>What is delivered with the program; in a checkout, the folder that the content builder fills.</summary>
    public static string Content { get; } = Path.Combine(AppContext.BaseDirectory, "content") is var delivered && (Directory.Exists(delivered) || Checkout.Folder is null)
        ? delivered
        : Path.Combine(Checkout.Folder, "build", "content");

    /// <exception cref="IOException">The port is taken, or the data folder cannot be written.</exception>
    public static Task<GameServer> StartAsync(Options options, TimeProvider? time, Action<string> log) => GameServer.StartAsync(new GameServerOptions
    {
        DataFolder = Path.Combine(options.Data, "server"),
        PlayerFolder = options.Data,
        ContentFolder = Content,
        Port = options is { Serve: true, Port: 0 } ? LoneServer.UsualPort : options.Port,
        HasGuests = options.Serve,
        // Whoever gives a journey a port wants to look in from outside.
        IsOpen = options.Serve || (options.Port != 0 && (options.Script is not null || options.Driven)),
        IsUnderTest = options.Script is not null || options.Driven,
        Time = time ?? TimeProvider.System,
        Seed = options.Seed,
        Log = log,
        ReadsAhead = true,
    });
}
