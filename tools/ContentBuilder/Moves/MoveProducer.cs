using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>
/// Bakes every written move for every body shape into clips, with a record of each that the match reads, and makes
/// the controller that knows all states.
/// </summary>
internal sealed class MoveProducer : IProducer
{
    private const string BodyEnding = ".body";

    /// <summary>Moves that only strides use have no state and no record of their own.</summary>
    private const string StrideRoom = "/Strides/";

    /// <summary>The moves of the films have a controller of their own, and no record either.</summary>
    private const string FilmRoom = "/Cinematic/";

    /// <inheritdoc/>
    public bool Takes(string path)
        => path.StartsWith("Moves/", StringComparison.Ordinal) || path.StartsWith("Bodies/", StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        SourceFile[] bodies = [.. files.Where(file => file.Path.EndsWith(BodyEnding, StringComparison.Ordinal))];
        MoveFolder moves = new(files);
        foreach ((string name, SourceFile file) in moves.Files)
        {
            yield return new Job($"move-{name}", [.. moves.InputsOf(name), .. bodies], () => Bake(file, moves, bodies));
        }

        SourceFile[] strides =
            [.. files.Where(file => file.Path.EndsWith(StrideRecipe.Ending, StringComparison.Ordinal))];
        yield return new Job(
            "controller", [.. moves.Files.Values, .. strides, .. bodies], () => MakeController(moves, strides, bodies));
        foreach (SourceFile body in bodies)
        {
            yield return new Job($"skeleton-{MoveFolder.NameOf(body)}", [body], () => MakeSkeleton(body));
        }
    }

    /// <summary>Whether only those who have learned a skill play it.</summary>
    private static bool IsEquip(SourceFile file) => file.Path.Contains("/Equips/", StringComparison.Ordinal);

    private static bool IsFilmed(SourceFile file) => file.Path.Contains(FilmRoom, StringComparison.Ordinal);

    private static bool HasState(SourceFile file)
        => !file.Path.Contains(StrideRoom, StringComparison.Ordinal) && !IsFilmed(file);

    private static BundleItem Controller(string path, IEnumerable<StatePlan> states) => new(
        path, AnimatorController.AssetKind, Encoding.UTF8.GetBytes(ControllerFormat.Write(ClipPaths.BaseClips, states)));

    private static Production Bake(SourceFile file, MoveFolder moves, SourceFile[] bodies)
        => Production.Try(production =>
    {
        bool isEquip = IsEquip(file);
        foreach (SourceFile bodyFile in bodies)
        {
            Body body = Body.Read(bodyFile);
            Move move = MoveReader.Read(file, moves);
            ClipPaths paths = new(body.Name, move.Name, isEquip);
            (AnimationClip clip, BakeReport report) = MoveBaker.Bake(new HumanSkeleton(body), move, paths.ClipName);
            production.Assets.Add(new BundleItem(paths.Clip, AnimationClip.AssetKind, clip.Write()));
            if (HasState(file))
            {
                production.Assets.Add(
                    new BundleItem(paths.Record, ClipPaths.RecordKind, Encoding.UTF8.GetBytes(paths.Clip)));
            }

            if (production.Mistakes.Count == 0 && report.Faults() is { Length: > 0 } faults)
            {
                production.Mistakes.Add(new Mistake(file.Path, 1, 1, $"On the body {body.Name} {faults}."));
            }
        }
    });

    private static Production MakeController(MoveFolder moves, SourceFile[] strides, SourceFile[] bodies)
        => Production.Try(production =>
    {
        StatePlan[] walking = [.. strides.Select(file => StrideRecipe.Read(file, moves))];
        IEnumerable<StatePlan> others = moves.Files
            .Where(move => HasState(move.Value))
            .Select(move
                => new StatePlan(move.Key, move.Key) { Watches = MoveReader.Read(move.Value, moves).IsWaiting });
        StatePlan[] states =
            [.. walking.Concat(others).DistinctBy(state => state.Name).OrderBy(state => state.Name != "Move")];
        production.Assets.Add(Controller(ClipPaths.Controller, states));
        StatePlan[] filmed =
            [.. moves.Files.Where(move => IsFilmed(move.Value)).Select(move => new StatePlan(move.Key, move.Key))];
        if (filmed.Length > 0)
        {
            production.Assets.Add(Controller(ClipPaths.FilmController, filmed));
        }

        // The match asks for the length of a walking state like for that of any clip.
        foreach (StatePlan state in walking.Where(state => !moves.Files.ContainsKey(state.Name)))
        {
            string shown = state.Over ?? state.Clip;
            bool isEquip = IsEquip(moves.Files[shown]);
            production.Assets.AddRange(bodies.Select(body => new ClipPaths(MoveFolder.NameOf(body), shown, isEquip))
                .Select(paths =>
                new BundleItem((paths with { Move = state.Name }).Record, ClipPaths.RecordKind,
                    Encoding.UTF8.GetBytes(paths.Clip))));
        }
    });

    private static Production MakeSkeleton(SourceFile body) => Production.Try(production =>
    {
        Body read = Body.Read(body);
        production.Assets.Add(
            new BundleItem(ClipPaths.Skeleton(read.Name), Skeleton.AssetKind, new HumanSkeleton(read).Write()));
    });
}
