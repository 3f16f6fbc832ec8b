if (args is [EmptyWindow.Word])
{
    EmptyWindow.Show();
    return 0;
}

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
    ("rules", () => RulesBenchmark.Run(ulong.TryParse(args.LastOrDefault(), out var seed) ? seed : 0)),
    ("versus", VersusBenchmark.Run),
];
return benchmarks.Where(benchmark => args.Length == 0 || args.Contains(benchmark.Name)).Count(benchmark => !benchmark.Run());
