using System.Collections.Concurrent;
using Server.Faults;

namespace Server.Tests;

/// <summary>A started server with folders of its own, whose content is a copy of the small one here.</summary>
internal sealed class TestServer : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("server-").FullName;
    private GameServer server = null!;

    /// <summary>The game's real content, for what a small one cannot show.</summary>
    public static string BuiltContent { get; } = Path.GetFullPath("../../../../../build/content", AppContext.BaseDirectory);

    public FaultSwitches Faults => server.Faults;

    public GameServer Game => server;

    public string Content => Path.Combine(folder, "content");

    public string Data => Path.Combine(folder, "data");

    public ConcurrentQueue<string> Log { get; } = new();

    public static async Task<TestServer> StartAsync(Func<GameServerOptions, GameServerOptions>? change = null)
    {
        var test = new TestServer();
        var source = Path.Combine(AppContext.BaseDirectory, "Content");
        foreach (var file in Directory.EnumerateFiles(source, "*", SearchOption.AllDirectories))
            test.AddContent(Path.GetRelativePath(source, file), File.ReadAllBytes(file));
        await test.RestartAsync(change);
        return test;
    }

    /// <summary>Ends the server and starts it again on the same data.</summary>
    public async Task RestartAsync(Func<GameServerOptions, GameServerOptions>? change = null)
    {
        if (server is not null)
            await server.DisposeAsync();
        var options = new GameServerOptions { DataFolder = Data, ContentFolder = Content, IsUnderTest = true, Log = Log.Enqueue };
        server = await GameServer.StartAsync(change?.Invoke(options) ?? options);
    }

    public void AddContent(string path, byte[] content)
    {
        var file = Path.Combine(Content, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, true);
    }
}
