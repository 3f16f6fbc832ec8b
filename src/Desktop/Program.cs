using Desktop;
using Desktop.Scripts;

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
    ? Journey.Run(args, script)
    : new PlayedGame(options).Run();
