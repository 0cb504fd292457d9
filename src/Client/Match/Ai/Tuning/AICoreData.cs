namespace Zanra;

/// <summary>How a goal-driven player thinks: how often, and how much he likes each kind of play.</summary>
public sealed class AICoreData
{
    public AIParameter aiParameter = new();

    /// <summary>Seconds between two thoughts.</summary>
    public float brainSpeed = 0.1f;

    public float diffculty = 50;

    /// <summary>One for each kind of play, in the order of <see cref="AIEvaluator"/>.</summary>
    public AIEvaluatorDesc[] aiEvaluatorDesc = [];

    public enum AIEvaluator
    {
        ThreePtsShoot = 0,
        TimeOutAttack = 1,
        Layup = 2,
        InsideDunk = 3,
        InsideShot = 4,
        MiddleShot = 5,
        Pass = 6,
        PostUp = 7,
        ShootFake = 8,
        Dodge = 9,
        BreakThrough = 10,
        Dribble = 11,
        NoMark = 12,
        Idle = 13,
        PassRequest = 14,
        Screen = 15,
        ThreeLineMoving = 16,
        CenterAreaPlay = 17,
        Block = 18,
        BoxOut = 19,
        DefStance = 20,
        HelpTeam = 21,
        Steal = 22,
        Mark = 23,
        KeepArea = 24,
        DefFaceUp = 25,
        Rebound = 26,
        BallClear = 27,
        MoveForRebound = 28,
        WayPointMove = 29,
        Pickup = 30,
        PreOccupyReboundPosition = 31,
        Position = 32,
    }

    public AIEvaluatorDesc this[AIEvaluator category] => aiEvaluatorDesc[(int)category];

    /// <summary>Takes over another record, all but its <see cref="aiParameter"/>.</summary>
    public void Clone(AICoreData other)
    {
        brainSpeed = other.brainSpeed;
        diffculty = other.diffculty;
        aiEvaluatorDesc = Array.ConvertAll(other.aiEvaluatorDesc, theirs =>
        {
            AIEvaluatorDesc copy = new();
            copy.Clone(theirs);
            return copy;
        });
    }

    /// <summary>Gives every kind of play that has no description yet the usual one.</summary>
    internal void Complete()
        => aiEvaluatorDesc =
        [
            .. aiEvaluatorDesc,
            .. Enum.GetValues<AIEvaluator>().Skip(aiEvaluatorDesc.Length)
                .Select(category => new AIEvaluatorDesc { inspectorName = category.ToString(), name = category }),
        ];

    public sealed class AIParameter
    {
        /// <summary>With nobody nearer than so many metres, a shot is open.</summary>
        public float nomarkShotRange = 1;

        /// <summary>Seconds between two looks whether a walk gets on.</summary>
        public float stuckCheckInterval = 1;

        /// <summary>How far from his man a defender stands, in metres.</summary>
        public float markDistance = 1;

        /// <summary>Seconds before a goal thinks its choice over.</summary>
        public float minThinkingTime = 0.3f;
    }

    public sealed class AIEvaluatorDesc
    {
        public string? inspectorName;
        public AIEvaluator name;

        /// <summary>The weight of this kind of play, in per cent.</summary>
        public float prob = 100;

        public bool force = true;

        /// <summary>Seconds before this kind of play can be chosen again.</summary>
        public float coolTime = 2;

        public void Clone(AIEvaluatorDesc other)
            => (inspectorName, name, prob, force, coolTime) =
                (other.inspectorName, other.name, other.prob, other.force, other.coolTime);
    }
}
