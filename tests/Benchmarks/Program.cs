return JsonBenchmark.Run() & TemplateBenchmark.Run() & UpdateBenchmark.Run() ? 0 : 1;
