/*
 * Compares the clips and events that the game's actions declare with the move files under one
 * folder, and reports what is missing as mistakes. Plan makes a single job over all the files,
 * because a clip may be played by any action. Check expands each declared clip into concrete names
 * through FormsOf, looks each name up among the move files and then among the strides, and uses
 * Has to see whether a found move fires the events that are needed.
 */
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using StyleType = Zanra.AnimationInventory.StyleType;

namespace Sideline.ContentBuilder;

/// <summary>
/// Holds the written moves against what the game's actions declare that they play. It makes no asset.
/// </summary>
internal sealed class ActionCheck(IReadOnlyDictionary<ID, ActionClips> actions, IReadOnlyList<string> faults)
    : IProducer
{
    /// <summary>
    /// Serves as the filter for paths and also as the place of mistakes that belong to no single
    /// file.
    /// </summary>
    private const string Folder = "Moves/";

    /// <inheritdoc/>
    public string Version { get; } = typeof(ActionClips).Module.ModuleVersionId.ToString();

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Folder, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files) =>
        [new Job("actions", [.. files], () => Production.Try(made => made.Mistakes.AddRange(Check(files))))];

    /// <summary>The clips that a declared one stands for: each side that it has, at each level.</summary>
    private static IEnumerable<string> FormsOf(ActionClip clip, StyleType style, MoveFolder moves)
    {
        // A style without sides gives an empty list, so the test below fails and the bare name is
        // asked for.
        string[] sides = style switch
        {
            StyleType.LeftAndRight => [AnimationInventory.POSTFIX_LEFT, AnimationInventory.POSTFIX_RIGHT],
            StyleType.rhandAndlHand => [AnimationInventory.POSTFIX_LHAND, AnimationInventory.POSTFIX_RHAND],
            _ => [],
        };
        // The first level has no postfix; only the second is marked in the name.
        string[] levels = clip.HasLevel2 ? ["", string.Format(null, AnimationInventory.POSTFIX_LV, 2)] : [""];
        // Decided for each level by itself. One sided file is enough to demand both sides, so a
        // clip with a left file alone has its right one reported as missing; with neither, the
        // name without a side is wanted.
        return levels.SelectMany(level => sides.Any(side => moves.Files.ContainsKey(clip.Name + side + level))
            ? sides.Select(side => clip.Name + side + level)
            : [clip.Name + level]);
    }

    /// <summary>
    /// The argument alone is not enough: an event that sends another message under the same name
    /// does not count.
    /// </summary>
    private static bool Has(Move move, string name)
        => move.Events.Exists(each => each.Argument == name && each.Message == nameof(AnimEventHandler.OnAnimEvent));

    private IEnumerable<Mistake> Check(IReadOnlyList<SourceFile> files)
    {
        MoveFolder moves = new(files);
        // Names that stride recipes produce without a move file of that name. They are accepted
        // below as they are, without a check of their events.
        HashSet<string> strides =
        [
            .. files.Where(file => file.Path.EndsWith(StrideRecipe.Ending, StringComparison.Ordinal))
                .Select(file => StrideRecipe.Read(file, moves).Name),
        ];
        // Clips listed by name take the default style and so never get sides. Union joins the
        // events of the action and of the clip without repeats, so an event declared in both is
        // reported once.
        IEnumerable<(ID Action, string Name, string[] Events)> wanted =
            from action in actions
            from clip in action.Value.Items.Select(item => (Clip: item, action.Value.Style))
                .Concat(action.Value.ByName.Select(item => (Clip: item, Style: StyleType.Default)))
            from name in FormsOf(clip.Clip, clip.Style, moves)
            select (action.Key, name, action.Value.Events.Union(clip.Clip.Events).ToArray());

        List<Mistake> mistakes = [.. faults.Select(fault => new Mistake(Folder, 1, 1, fault))];
        foreach ((ID action, string name, string[] events) in wanted)
        {
            if (moves.Files.TryGetValue(name, out SourceFile? file))
            {
                Move move = MoveReader.Read(file, moves);
                mistakes.AddRange(events.Where(each => !Has(move, each))
                    .Select(each => new Mistake(file.Path, 1, 1, $"The action {action} needs the event \"{each}\".")));
            }
            else if (!strides.Contains(name))
            {
                string hint = Spelling.Suggest(name, moves.Files.Keys);
                mistakes.Add(
                    new Mistake(Folder, 1, 1, $"The action {action} plays \"{name}\", which is no move.{hint}"));
            }
        }

        return mistakes;
    }
}
