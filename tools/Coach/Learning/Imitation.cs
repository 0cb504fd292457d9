/*
 * Has the hard tree play against itself and trains one network for each policy shape to choose as
 * it did. Run gathers the decisions of all matches, groups them by network and hands each group to
 * Teach, in parallel. Teach whitens the examples, studies them in several passes and returns a
 * network for features that are not whitened.
 */
using System.Numerics.Tensors;
using Sideline;
using Zanra;

namespace Coach;

/// <summary>The first schooling: networks that do what the hard tree does.</summary>
internal static class Imitation
{
    private const int Passes = 4;

    /// <summary>Watches so many matches of six and as many duels.</summary>
    public static NetworkSet Run(int matches, ulong seed, int workers)
    {
        using Squad squad = new(workers);
        // With 100 matches, numbers 0 to 99 have three a side and 100 to 199 are duels, each with
        // a seed of its own.
        ILookup<int, Decision> seen = squad
            .Play([.. Enumerable.Range(0, 2 * matches)
                .Select(match => (seed + (ulong)match, match < matches ? 3 : 1, Squad.Tree, Squad.Tree))])
            .ToLookup(decision => decision.Network);

        string[][] actions;
        using (new GameProcess())
        {
            actions = Array.ConvertAll(
                PolicyShape.All, shape => shape.Actions(RLAIConfig.instance, RLActionLoader.Instance));
        }

        // AsOrdered keeps the results in the order of PolicyShape.All, by which NetworkSet finds
        // them.
        return new NetworkSet(
        [
            .. PolicyShape.All.Index().AsParallel().AsOrdered().WithDegreeOfParallelism(workers)
                .Select(shape => Teach(shape.Item, actions[shape.Index], [.. seen[shape.Index]], new Chance(seed))),
        ]);
    }

    private static PolicyNetwork Teach(PolicyShape shape, string[] actions, Decision[] examples, Chance chance)
    {
        Whitening whitening = new(shape.Inputs, examples);
        // Changes the features in place, so it must happen just once.
        Array.ForEach(examples, example => whitening.Apply(example.Features));
        Learner learner = new(Learner.Fresh([shape.Inputs, 128, 64], actions, chance));
        float[] weights = Array.ConvertAll(actions, Eagerness.For);
        for (int pass = 0; pass < Passes; pass++)
        {
            learner.Study(examples, Surprise, 0.003f / MathF.Pow(2.2f, pass), chance);
        }

        int[] choices = Array.ConvertAll(
            examples, example => TensorPrimitives.IndexOfMax(learner.Network.Evaluate(example.Features)));
        int alike = choices.Index().Count(choice => choice.Item == examples[choice.Index].Action);
        IEnumerable<string> counts = actions.Select((name, action)
            => $"{name} {examples.Count(example => example.Action == action)}/{choices.Count(action)}");
        Console.WriteLine($"{shape.Name}: {alike} of {examples.Length} alike; seen/chosen: {string.Join(' ', counts)}");
        return whitening.ForRaw(learner.Network);

        // Chances less 1 at the noted action are the slopes of the cross-entropy: 0.2 and 0.8,
        // with the first noted, give -0.8 and 0.8. The weight then makes a "Shoot" count threefold
        // and a "Dribble_Stand" 0.4.
        void Surprise(Decision example, Span<float> outputs)
        {
            Learner.Soften(outputs);
            outputs[example.Action] -= 1;
            TensorPrimitives.Multiply(outputs, weights[example.Action], outputs);
        }
    }
}
