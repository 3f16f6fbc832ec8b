using System.Runtime;
using Desktop;
using Desktop.Scripts;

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

if (!DataFolder.TryPrepare(options.DeviceData, out error))
{
    Console.Error.WriteLine(error);
    return 3;
}

if (options.Serve)
    return LoneServer.Run(options);

if (options.Script is { } script && !options.Driven)
    return Journey.Run(args, script);

// The runtime notes which code a start needs, and has another core prepare it ahead at the next one.
ProfileOptimization.SetProfileRoot(options.DeviceData);
ProfileOptimization.StartProfile("start.profile");
return new PlayedGame(options).Run();
