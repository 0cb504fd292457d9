/*
 * Passes the tables on unchanged and files the trained networks beside them, under keys that
 * DQNNet turns into file names. All files go into one job, because the actions that a network must
 * have are worked out from the tables. Each shape that has a model file is compared with its
 * network: a match is added under one or more keys, and anything else becomes a mistake while the
 * loop goes on to the next shape. A table that cannot be parsed ends the work on networks with a
 * single mistake.
 */
using System.Text;
using Tables;
using Zanra;
using Zanra.RLFeature;

namespace Sideline.ContentBuilder;

/// <summary>
/// Files the trained networks under the key of every position, and proves that each still fits its situation: a network
/// that was trained for other actions would press the wrong buttons and nobody would notice.
/// </summary>
internal sealed class PolicyProducer : IProducer
{
    private const string Home = "Policies/";
    private const string Tables = "Assets/ZanraShare/Res/Tables/";

    /// <inheritdoc/>
    public bool Takes(string path) => path.StartsWith(Home, StringComparison.Ordinal) || IsTable(path);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files) => [new Job("policies", files, () => Make(files))];

    private static bool IsTable(string path)
        => path.StartsWith($"{Tables}RLAI", StringComparison.Ordinal) || path == Tables + RLActionLoader.FileName;

    private static Production Make(IReadOnlyList<SourceFile> files)
    {
        Production made = new();
        // Added before anything is parsed, so the tables are in the result even when the parsing
        // below fails.
        made.Assets.AddRange(files.Where(file => IsTable(file.Path))
            .Select(file => new BundleItem(file.Path, AssetKinds.Text, file.Bytes)));
        try
        {
            RLAIConfig config = new(name => Encoding.UTF8.GetString(Bytes(Tables + name)));
            RLActionLoader actions = new(Encoding.UTF8.GetString(Bytes(Tables + RLActionLoader.FileName)));

            // The coach needs built content to train, so a network may be absent here. The tests miss it then.
            foreach (PolicyShape shape in PolicyShape.All.Where(shape => Bytes($"{Home}{shape.Name}.m").Length > 0))
            {
                string[] wanted = shape.Actions(config, actions);
                PolicyNetwork? network =
                    PolicyNetwork.Read(Bytes($"{Home}{shape.Name}.m"), Bytes($"{Home}{shape.Name}.p"));
                // The order of the actions counts as well: the same names in another order are
                // refused, because SequenceEqual compares them place by place. A null from Read
                // ends in the same mistake as a network of the wrong size.
                if (network is not null && network.Inputs == shape.Inputs && network.Actions.SequenceEqual(wanted))
                {
                    Add(made, shape, network);
                    continue;
                }

                string text = $"A network of {shape.Inputs} inputs is wanted here, for: {string.Join(", ", wanted)}. "
                    + "Delete this one and have the coach train another.";
                made.Mistakes.Add(new Mistake($"{Home}{shape.Name}.m", 1, 1, text));
            }
        }
        catch (Exception error) when (error is TableException or FormatException)
        {
            made.Mistakes.Add(new Mistake(Tables, 1, 1, error.Message));
        }

        return made;

        // A path that is not among the files gives an empty array. An absent model thus has length
        // 0 and its shape is passed over, while an absent table reaches its parser as empty text.
        byte[] Bytes(string path) => files.FirstOrDefault(file => file.Path == path)?.Bytes ?? [];
    }

    private static void Add(Production made, PolicyShape shape, PolicyNetwork network)
    {
        // The team's attack belongs to no single position, so it is filed once under the bare name
        // of its shape. Other shapes are filed once for each entry of PositionDict, with the
        // number of the position in front.
        if (shape.State == RLNames.TeamAttack)
        {
            Add(made, shape.Name, network);
            return;
        }

        foreach ((Character.GamePosition position, string number) in RLInnerActionCharacter.PositionDict)
        {
            // Only the attack of one player is widened by a style vector, whose length depends on
            // the position, so one trained network can be written with different widths. Other
            // shapes pass 0.
            bool hasStyle = shape is { State: RLNames.Attack, PlayerCount: 1 };
            Add(made, $"{number}_{shape.Name}",
                network.Widened(hasStyle ? AttackExtractor.STYLE_VECTOR_LENGTH[position] : 0));
        }
    }

    private static void Add(Production made, string key, PolicyNetwork network)
    {
        made.Assets.Add(
            new BundleItem(DQNNet.Folder + DQNNet.FileName(key, 'm'), AssetKinds.Text, network.WriteModel()));
        made.Assets.Add(
            new BundleItem(DQNNet.Folder + DQNNet.FileName(key, 'p'), AssetKinds.Text, network.WriteParameters()));
    }
}
