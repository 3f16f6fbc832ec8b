using Server.Cards;
using Server.Resources;

if (args is [EmptyWindow.Word])
{
    EmptyWindow.Show();
    return 0;
}

// Other battles than those on which the tables were tuned show whether the tuning holds.
var seed = ulong.TryParse(args.LastOrDefault(), out var given) ? given : 0;

// Without a name all are run: dotnet run -c Release --project tests/Benchmarks frame
(string Name, Func<bool> Run)[] benchmarks =
[
    ("json", JsonBenchmark.Run),
    ("template", TemplateBenchmark.Run),
    ("update", UpdateBenchmark.Run),
    ("frame", FrameBenchmark.Run),
    ("list", ListBenchmark.Run),
    ("minute", MinuteBenchmark.Run),
    ("start", StartBenchmark.Run),
    ("answer", AnswerBenchmark.Run),
    ("picture", PictureBenchmark.Run),
    ("battle", BattleBenchmark.Run),
    ("collection", CollectionBenchmark.Run),
    ("community", CommunityBenchmark.Run),
    ("rules", () => RulesBenchmark.Run(Tables(), seed)),
    ("decks", () => DecksBenchmark.Run(Tables(), seed)),
    ("versus", VersusBenchmark.Run),
];
var chosen = benchmarks.Where(benchmark => args.Length == 0 || args.Contains(benchmark.Name)).ToList();
if (chosen.Count > 0)
    return chosen.Count(benchmark => !benchmark.Run());
Console.Error.WriteLine($"Name one of these: {string.Join(", ", benchmarks.Select(benchmark => benchmark.Name))}.");
return 1;

static MasterTables Tables() => new(new ContentFolder(RunningGame.BuiltContent), Console.WriteLine);
