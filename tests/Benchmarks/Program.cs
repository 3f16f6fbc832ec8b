return JsonBenchmark.Run() & TemplateBenchmark.Run() ? 0 : 1;
