Bench.SaveBench.Run();
