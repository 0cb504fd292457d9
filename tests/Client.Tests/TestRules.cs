// The game keeps its managers, tables and settings in static places, as scripts expect: one test at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework(nameof(GameTestFramework), "Client.Tests")]
