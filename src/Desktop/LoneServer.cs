namespace Desktop;

/// <summary>The server without a game, on the true clock, until the program is told to end.</summary>
internal static class LoneServer
{
    /// <summary>Always the same, since games keep their identity by the server's address.</summary>
    public const int UsualPort = 4909;

    public static int Run(Options options)
    {
        using var ended = new ManualResetEventSlim();
        using var signals = new EndSignals(ended.Set);
        try
        {
            var server = OwnServer.StartAsync(options, null, Terminal.Say).GetAwaiter().GetResult();
            Console.WriteLine($"The server runs until Ctrl+C. Each player starts: {Options.Command} --server {server.Address} --data FOLDER");
            ended.Wait();
            server.DisposeAsync().AsTask().Wait();
            return 0;
        }
        catch (IOException error)
        {
            Terminal.Say($"The server could not start: {error.Message}");
            return 3;
        }
    }
}
