/*
 * Splits the making of animations into jobs: one for each move, one for the controllers and one
 * for each body's skeleton. Plan hands them out with the files they depend on, and the work itself
 * waits in each job's delegate. Bake turns one move into a clip for each body, and MakeController
 * gathers the states of moves and stride recipes into controllers. The jobs share one MoveFolder
 * and one array of bodies, which they only read. Records come from two places: Bake writes those
 * of moves, MakeController those of walking states that have no move of the same name.
 */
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

    /// <summary>The rooms whose moves no player of a match makes: each has a controller, and no records.</summary>
    private static readonly Dictionary<string, string> s_ownControllers = new()
    {
        ["/Cinematic/"] = ClipPaths.FilmController,
        ["/People/"] = ClipPaths.PeopleController,
    };

    /// <inheritdoc/>
    public bool Takes(string path)
        => path.StartsWith("Moves/", StringComparison.Ordinal) || path.StartsWith("Bodies/", StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        SourceFile[] bodies = [.. files.Where(file => file.Path.EndsWith(BodyEnding, StringComparison.Ordinal))];
        // Throws if two moves share a name. As Plan is an iterator, that happens when the first
        // job is asked for, not when Plan is called.
        MoveFolder moves = new(files);
        foreach ((string name, SourceFile file) in moves.Files)
        {
            // A move that says "use run" also depends on run.move and on what that one takes over,
            // so the whole chain counts as input, and so do all bodies, since each gets its own
            // clip.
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

    private static bool HasState(SourceFile file) => !file.Path.Contains(StrideRoom, StringComparison.Ordinal);

    /// <summary>
    /// When no room matches, FirstOrDefault gives an empty pair whose Value is null, and the
    /// match's controller takes its place.
    /// </summary>
    private static string ControllerOf(SourceFile file)
        => s_ownControllers.FirstOrDefault(room => file.Path.Contains(room.Key, StringComparison.Ordinal)).Value
            ?? ClipPaths.Controller;

    private static Production Bake(SourceFile file, MoveFolder moves, SourceFile[] bodies)
        => Production.Try(production =>
    {
        bool isEquip = IsEquip(file);
        foreach (SourceFile bodyFile in bodies)
        {
            Body body = Body.Read(bodyFile);
            // Read anew for each body, so that no two bakes share one changeable Move.
            Move move = MoveReader.Read(file, moves);
            ClipPaths paths = new(body.Name, move.Name, isEquip);
            (AnimationClip clip, BakeReport report) = MoveBaker.Bake(new HumanSkeleton(body), move, paths.ClipName);
            production.Assets.Add(new BundleItem(paths.Clip, AnimationClip.AssetKind, clip.Write()));
            // The record holds nothing but the path of the clip. A move under /Strides/ or
            // /People/ still gets its clips, but no record.
            if (HasState(file) && ControllerOf(file) == ClipPaths.Controller)
            {
                production.Assets.Add(
                    new BundleItem(paths.Record, ClipPaths.RecordKind, Encoding.UTF8.GetBytes(paths.Clip)));
            }

            // Only the first body with faults is reported: after that the count is no longer zero
            // and Faults is not even asked. The remaining bodies are baked all the same.
            if (production.Mistakes.Count == 0 && report.Faults() is { Length: > 0 } faults)
            {
                production.Mistakes.Add(new Mistake(file.Path, 1, 1, $"On the body {body.Name} {faults}."));
            }
        }
    });

    private static Production MakeController(MoveFolder moves, SourceFile[] strides, SourceFile[] bodies)
        => Production.Try(production =>
    {
        ILookup<string, StatePlan> walking = strides.ToLookup(ControllerOf, file => StrideRecipe.Read(file, moves));
        // Rooms come from moves that have a state, so a controller is written only if at least one
        // such move belongs to it.
        foreach (IGrouping<string, Move> room in moves.Files.Values.Where(HasState)
            .GroupBy(ControllerOf, file => MoveReader.Read(file, moves)))
        {
            // Only a player's head is told where the ball is.
            bool isPlayed = room.Key == ClipPaths.Controller;
            // Walking states come first, so DistinctBy keeps the recipe where a move has the same
            // name. False sorts before true, which puts "Move" at the front, and the sort is
            // stable, so the others keep their order.
            IEnumerable<StatePlan> states = walking[room.Key]
                .Concat(room.Select(
                    move => new StatePlan(move.Name, move.Name) { Watches = isPlayed && move.IsWaiting }))
                .DistinctBy(state => state.Name)
                .OrderBy(state => state.Name != "Move");
            production.Assets.Add(new BundleItem(
                room.Key,
                AnimatorController.AssetKind,
                Encoding.UTF8.GetBytes(ControllerFormat.Write(ClipPaths.BaseClips, states))));
        }

        // The match asks for the length of a walking state like for that of any clip.
        foreach (StatePlan state in walking[ClipPaths.Controller].Where(state => !moves.Files.ContainsKey(state.Name)))
        {
            // StrideRecipe has read every move it names, so the lookup in Files below finds this
            // one.
            string shown = state.Over ?? state.Clip;
            bool isEquip = IsEquip(moves.Files[shown]);
            // The record is named after the state but holds the path of the shown move's clip: a
            // recipe "Move" with "standing idle" and no "over" gets, for each body, a record that
            // leads to that body's idle clip.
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
