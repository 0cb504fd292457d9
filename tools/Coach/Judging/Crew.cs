using System.Diagnostics;

namespace Coach;

/// <summary>
/// Plays many matches in several processes at once. A process holds one match at a time, because the game's managers
/// are static.
/// </summary>
internal static class Crew
{
    public const string Command = "play";

    /// <summary>What a worker does: one match for each line that it is sent.</summary>
    public static void Work()
    {
        while (Console.ReadLine() is { } line)
        {
            Console.WriteLine(string.Join('\t', Fixture.Parse(line).Play().Select(side => side.Write())));
        }
    }

    /// <summary>The box scores of each match, in the order of the matches.</summary>
    public static BoxScore[][] Play(IReadOnlyList<Fixture> fixtures, int workers)
    {
        // What is wrong with the content is said once, and not by every worker.
        new GameProcess().Dispose();
        BoxScore[][] scores = new BoxScore[fixtures.Count][];
        int next = -1;
        Task.WhenAll(Enumerable.Range(0, workers)
            .Select(_ => Task.Factory.StartNew(Employ, TaskCreationOptions.LongRunning))).GetAwaiter().GetResult();
        return scores;

        void Employ()
        {
            using Process worker = Process.Start(
                new ProcessStartInfo("dotnet", [typeof(Crew).Assembly.Location, Command])
                { RedirectStandardInput = true, RedirectStandardOutput = true })!;
            for (int own; (own = Interlocked.Increment(ref next)) < fixtures.Count;)
            {
                worker.StandardInput.WriteLine(fixtures[own]);
                string line = worker.StandardOutput.ReadLine()
                    ?? throw new IOException($"The worker gave up at \"{fixtures[own]}\".");
                scores[own] = Array.ConvertAll(line.Split('\t'), BoxScore.Read);
            }

            worker.StandardInput.Close();
            worker.WaitForExit();
        }
    }
}
