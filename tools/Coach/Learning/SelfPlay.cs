using Sideline;
using Zanra;

namespace Coach;

/// <summary>
/// The second schooling: the networks play, against the tree, their earlier selves and themselves, and what turned out
/// better than a critic expected becomes more likely.
/// </summary>
internal sealed class SelfPlay(string folder, ulong seed, int workers)
{
    /// <summary>Of each size, in a round.</summary>
    private const int Matches = 6;

    /// <summary>For so many rounds nobody listens to the critics, who begin without knowing anything.</summary>
    private const int WarmUp = 4;

    private const int RoundsBetweenSelves = 10;

    /// <summary>What a point is worth that comes a second later.</summary>
    private const float Discount = 0.97f;

    /// <summary>How much of what happens a second later is taken from the match and not from the critic.</summary>
    private const float Trust = 0.5f;

    /// <summary>By more than this share no action becomes likelier or less likely in a round.</summary>
    private const float Clip = 0.2f;

    /// <summary>How much a pupil holds on to what he knew at first.</summary>
    private const float Loyalty = 0.1f;

    private readonly Chance _chance = new(seed);
    private Pupil[]? _pupils;

    /// <summary>Trains the networks in the folder, saving them there after every round.</summary>
    public void Run(int rounds)
    {
        using Squad squad = new(workers);
        NetworkSet start = NetworkSet.Load(folder);
        List<string> selves = [];
        for (int round = 0; round < rounds; round++)
        {
            if (round % RoundsBetweenSelves == 0)
            {
                selves.Add($"{folder}/round-{round}");
                NetworkSet.Load(folder).Save(selves[^1]);
            }

            List<Decision> decisions = squad.Play(
            [
                .. Enumerable.Range(0, 2 * Matches)
                .Select(match => (_chance.NextBits(), match < Matches ? 3 : 1, folder, (match % Matches) switch
                {
                    int rival when rival < Squad.Sparring.Length => Squad.Sparring[rival],
                    3 => RandomEx.Select(selves, _chance),
                    _ => folder,
                })),
            ]);
            ILookup<int, Decision> byNetwork = decisions.ToLookup(decision => decision.Network);
            _pupils ??= [.. PolicyShape.All.Select(
                (_, place) => new Pupil(start[place], [.. byNetwork[place]], new Chance(_chance.NextBits())))];
            Appraise(decisions, _pupils);
            float fading = MathF.Pow(0.97f, round);
            Parallel.For(0, _pupils.Length, new ParallelOptions { MaxDegreeOfParallelism = workers },
                place => _pupils[place].Learn([.. byNetwork[place]], round >= WarmUp, fading));
            new NetworkSet(Array.ConvertAll(_pupils, pupil => pupil.Whitening.ForRaw(pupil.Actor.Network)))
                .Save(folder);
            double error = Math.Sqrt(decisions.Average(each => each.Advantage * each.Advantage));
            double obeyed = decisions.Where(each => each.Lesson >= 0)
                .Average(each => each.Lesson == each.Action ? 1 : 0);
            Console.WriteLine($"Round {round}: {decisions.Count} decisions; the critics err by {error:0.00}, "
                + $"and {obeyed:0%} of what the tutor says is done.");
        }
    }

    /// <summary>Goes back through each player's decisions, from what happened to what each of them was worth.</summary>
    private static void Appraise(List<Decision> decisions, Pupil[] pupils)
    {
        (float Expected, float Advantage) next = default;
        for (int i = decisions.Count - 1; i >= 0; i--)
        {
            Decision decision = decisions[i];
            pupils[decision.Network].Whitening.Apply(decision.Features);
            float expected = pupils[decision.Network].Critic.Network.Evaluate(decision.Features)[0];
            float later = MathF.Pow(Discount, decision.Seconds)
                * (next.Expected + (MathF.Pow(Trust, decision.Seconds) * next.Advantage));
            decision.Worth = decision.Reward + later;
            decision.Advantage = decision.Worth - expected;
            next = (expected, decision.Advantage);
        }
    }

    /// <summary>One network with its critic, and the network that it began as.</summary>
    private sealed class Pupil
    {
        private readonly PolicyNetwork _teacher;
        private readonly Chance _chance;

        public Pupil(PolicyNetwork start, Decision[] examples, Chance chance)
        {
            (Whitening, _chance) = (new Whitening(start.Inputs, examples), chance);
            _teacher = Whitening.ForWhitened(start);
            Actor = new Learner(Whitening.ForWhitened(start));
            Critic = new Learner(Learner.Fresh([start.Inputs, 64, 32], ["Worth"], chance));
        }

        public Whitening Whitening { get; }

        public Learner Actor { get; }

        public Learner Critic { get; }

        /// <summary>
        /// Learns from a round's decisions; with <paramref name="fading"/> falls the weight of what others taught him.
        /// </summary>
        public void Learn(Decision[] decisions, bool trustsCritic, float fading)
        {
            float spread = decisions.Length == 0
                ? 1
                : MathF.Sqrt(decisions.Average(each => each.Advantage * each.Advantage)) + 1e-3f;
            // What somebody tells him he may learn faster than what he has to find out.
            bool isTaught = decisions.Count(each => each.Lesson >= 0) > decisions.Length / 2;
            float rate = isTaught ? 0.001f * MathF.Max(fading, 0.2f) : trustsCritic ? 0.0003f : 0.001f;
            for (int pass = 0; pass < 2; pass++)
            {
                Critic.Study(decisions, static (decision, outputs) => outputs[0] -= decision.Worth, 0.001f, _chance);
                Actor.Study(decisions, Regret, rate, _chance);
            }

            void Regret(Decision decision, Span<float> outputs)
            {
                Span<float> taught = [.. _teacher.Evaluate(decision.Features)];
                Eagerness.ToChances(taught, _teacher.Actions);
                Eagerness.ToChances(outputs, _teacher.Actions);
                float ratio = outputs[decision.Action] / MathF.Max(decision.Chance, 1e-6f);
                bool hasMovedEnough = decision.Advantage > 0 ? ratio > 1 + Clip : ratio < 1 - Clip;
                float push = hasMovedEnough || !trustsCritic ? 0 : MathF.Min(ratio, 2) * decision.Advantage / spread;
                float pull = Loyalty * fading;
                if (decision.Lesson >= 0)
                {
                    // What the tutor says is not up for discussion.
                    taught.Clear();
                    taught[decision.Lesson] = 1;
                    (push, pull) = (0, 1);
                }

                for (int action = 0; action < outputs.Length; action++)
                {
                    outputs[action] = (push * (outputs[action] - (action == decision.Action ? 1 : 0)))
                        + (pull * (outputs[action] - taught[action]));
                }
            }
        }
    }
}
