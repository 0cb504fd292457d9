using System.Diagnostics;
using Sideline;
using Zanra;

namespace Coach;

/// <summary>
/// Processes that play matches and send back the decisions that were taken in them. A process holds one match at a
/// time, because the game's managers are static.
/// </summary>
internal sealed class Squad(int size) : IDisposable
{
    public const string Command = "work";

    /// <summary>Stands for the hard tree where a folder of networks is named.</summary>
    public const string Tree = "hard";

    /// <summary>The other brains that can be named so.</summary>
    public static readonly string[] Sparring = [Tree, "driver", "shooter"];

    /// <summary>Long matches spare the time of loading.</summary>
    private const float MatchSeconds = 360;

    /// <summary>A worker's memory of the plays that it has seen, by the size of the teams.</summary>
    private static readonly Dictionary<int, Taste> s_tastes = new() { [1] = new(), [3] = new() };

    private readonly Process[] _workers = [.. Enumerable.Range(0, size).Select(_ => Process.Start(
        new ProcessStartInfo("dotnet", [typeof(Squad).Assembly.Location, Command]) { RedirectStandardInput = true,
            RedirectStandardOutput = true })
        ?? throw new IOException("A worker does not start."))];

    /// <summary>What a worker does: one match for each line that it is sent.</summary>
    public static void Work()
    {
        using BinaryWriter output = new(new BufferedStream(Console.OpenStandardOutput()));
        while (Console.ReadLine()?.Split('\t') is [string seed, string players, string pupil, string rival])
        {
            List<Decision> decisions = Play(ulong.Parse(seed), int.Parse(players), pupil, rival);
            output.Write(decisions.Count);
            decisions.ForEach(decision => decision.Write(output));
            output.Flush();
        }
    }

    /// <summary>
    /// Has matches played, each described by its seed, its players a side, and the folders of the two sides.
    /// </summary>
    public List<Decision> Play(IReadOnlyList<(ulong Seed, int Size, string Pupil, string Rival)> matches)
        => [.. _workers.Index().AsParallel().AsOrdered().WithDegreeOfParallelism(size).SelectMany(worker =>
        {
            List<Decision> decisions = [];
            BinaryReader answers = new(new BufferedStream(worker.Item.StandardOutput.BaseStream));
            for (int match = worker.Index; match < matches.Count; match += size)
            {
                worker.Item.StandardInput.WriteLine(
                    $"{matches[match].Seed}\t{matches[match].Size}\t{matches[match].Pupil}\t{matches[match].Rival}");
                decisions.AddRange(Enumerable.Range(0, answers.ReadInt32()).Select(_ => Decision.Read(answers)));
            }

            return decisions;
        })];

    public void Dispose()
    {
        foreach (Process worker in _workers)
        {
            worker.StandardInput.Close();
            worker.WaitForExit();
            worker.Dispose();
        }
    }

    private static List<Decision> Play(ulong seed, int size, string pupil, string rival)
    {
        List<Trainee> trainees = [];
        int[] calls = new int[2];
        Brain learning = pupil == Tree ? new Brain(Tree) : Learning(NetworkSet.Load(pupil));
        Brain other = rival == pupil ? learning
            : Sparring.Contains(rival) ? new Brain(rival)
            : Brain.Of(NetworkSet.Load(rival));
        using Bout bout = new(seed, Judge.LineUp(size, new Chance(seed)), learning, other, MatchSeconds);
        List<Decision> decisions = [];
        List<Scout> scouts = pupil == Tree ? Character.GetAll().ConvertAll(player => new Scout(player, decisions)) : [];
        bout.PlayUntil(() =>
        {
            scouts.ForEach(scout => scout.Watch());
            trainees.ForEach(trainee => trainee.Watch());
            return GameManager.Current.state.behaviour is GameBehaviour.ID.MatchResult
                or GameBehaviour.ID.ExtraTimeAttack;
        });
        return [.. decisions, .. trainees.SelectMany(trainee => trainee.Notes)];

        Brain Learning(NetworkSet networks) => Brain.Of(networks) with
        {
            Advisor = player =>
            {
                trainees.Add(new Trainee(player, networks, s_tastes[size], calls));
                return trainees[^1].Query;
            },
        };
    }
}
