using Desktop;
using Desktop.Driving;

if (!Options.TryParse(args, out var options, out var error))
{
    Console.Error.WriteLine(error);
    return 2;
}

if (options.ShowHelp)
{
    Console.WriteLine(Options.Help);
    return 0;
}

return options.Script is { } script && !options.Driven
    ? new Journey(args, script, script == "-").Run()
    : new PlayedGame(options).Run();
