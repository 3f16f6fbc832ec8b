using System.Globalization;
using Content;
using Content.Building;
using Content.Master;
using Content.Narration;
using Content.Resources;
using Content.Screens;

if (args.Length == 0 || args[0].StartsWith('-'))
{
    Console.Error.WriteLine("""
        Content FOLDER [--check] [--no-cache]
        Makes everything that the game loads, as far as it has changed. With --check it fails for any mistake in a template, text or scenario.
        What took long to make is kept in the user's cache for other branches and checkouts, unless --no-cache is given.
        """);
    return 2;
}

// Pictures are drawn along paths that hold numbers, which many countries write with a comma.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

var wrong = TableCheck.FindMistakes(Sources.Folder);
if (wrong.Count > 0)
{
    Console.Error.WriteLine(string.Join('\n', wrong));
    return 1;
}

var folder = new ContentFolder(args[0]);
var builder = new ContentBuilder(folder, args.Contains("--no-cache") ? null : StepCache.OfUser());
try
{
    builder.Run([.. Sets.Of<IStepSet>().SelectMany(set => set.Steps)]);
    builder.Run([ScreenStep.After(folder.Made.Where(made => made.Key is not (ScreenStep.Name or DatabaseStep.Name)).SelectMany(made => made.Value.Bundles.Values))]);
    builder.Run([DatabaseStep.After(folder.Made.Where(made => made.Key != DatabaseStep.Name).Select(made => made.Value))]);
    builder.Finish();
}
catch (AggregateException failure) when (failure.InnerExceptions.All(error => error is FormatException))
{
    foreach (var error in failure.InnerExceptions)
        Console.Error.WriteLine(error.Message);
    return 1;
}

var mistakes = File.ReadAllText(folder.PathOf(ScreenStep.MistakeFile)) + File.ReadAllText(folder.PathOf(ScenarioSteps.MistakeFile));
Console.Error.Write(mistakes);
return args.Contains("--check") && mistakes.Length > 0 ? 1 : 0;
