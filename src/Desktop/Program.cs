using System.Runtime;
using System.Text;
using Brannock.Utility;
using Desktop;
using Desktop.Scripts;
using Engine;
using Server;

if (args is ["--is-built"])
    return Checkout.IsBuilt() ? 0 : 1;

// Windows would have programs speak the code page of its country, which loses all other letters.
Console.OutputEncoding = Encoding.UTF8;
if (Console.IsInputRedirected)
    Console.InputEncoding = Encoding.UTF8;

if (!Options.TryParse(args, out var options, out var error))
{
    Console.Error.WriteLine(error);
    return 2;
}

if (options.ShowHelp)
{
    typeof(Options).Assembly.GetManifestResourceStream("Help")!.CopyTo(Console.OpenStandardOutput());
    return 0;
}

if (options.Serve)
    return LoneServer.Run(options);

if (options.Script is { } script && !options.Driven)
    return Journey.Run(args, script);

Files.Persistent = options.DeviceData;
Files.Cache = Path.Combine(options.DeviceData, "cache");
Files.Shipped = Path.Combine(OwnServer.Content, "shipped");
SaveFolder? folder;
try
{
    // Whoever looks at a template may have the game open beside it.
    folder = options.IsPlayed ? new SaveFolder(options.DeviceData) : null;
    if (options.IsPlayed)
        SaveFolder.Make(GameDataUtils.DataPath);
}
catch (IOException problem)
{
    return StartProblem.Tell(problem, options);
}

// The runtime notes which code a start needs, and has another core prepare it ahead at the next one.
ProfileOptimization.SetProfileRoot(options.DeviceData);
ProfileOptimization.StartProfile("start.profile");
using (folder)
    return new PlayedGame(options).Run();
