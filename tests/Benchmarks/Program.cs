return JsonBenchmark.Run() ? 0 : 1;
