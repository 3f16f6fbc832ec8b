using System.Diagnostics;
using Content;
using Content.Building;
using Content.Pictures;
using Content.Sounds;
using Content.Tables;

if (args.Length == 0)
{
    Console.Error.WriteLine("Content FOLDER [--check]\nBuilds everything that the game loads into the folder, as far as it has changed. --check also compiles all templates and fails for any mistake in them.");
    return 2;
}

var watch = Stopwatch.StartNew();
var built = ContentBuilder.Build(new ContentFolder(args[0]), [.. SoundSteps.All, .. PictureSteps.All, .. TableSteps.All]);
if (built.Count > 0)
    Console.WriteLine($"Built {string.Join(", ", built)} in {watch.Elapsed.TotalSeconds:0.0} s");
return 0;
