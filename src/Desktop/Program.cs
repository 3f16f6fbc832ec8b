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

return options.Script is { } script && !options.Driven
    ? Journey.Run(args, script)
    : new PlayedGame(options).Run();
