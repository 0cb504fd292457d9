using Tables;
using Zanra;

/// <summary>The trails behind the ball: which actions draw them, how they look, what ends them.</summary>
[Table("assets/zanragame/res/tables/traileffectdata.csv")]
public static partial class TrailEffectDataTable
{
    public sealed class Row
    {
        [Key] public int index; // 0 has the material for rows without one

        // The first row with an action has its trail.
        [List("{;}"), MemberOf<CharacterBehaviour.ID>] public string CharacterBehaviour = "";

        public bool StartOnStateStart; // true: with the action; false: when the ball leaves the hand
        public bool ignoreBallOut; // then not even that starts it
        [Asset("Assets/ZanraGame/Effects/Texture/{0}.mat")] public string material = "";
        public float DelayedStart; // read by nothing
        public float lifeTime; // seconds
        public float tile; // metres until the material repeats
        public float minControlPoint; // metres between two points

        // How many points, and how many more between each two.
        public int maxControlPoint;
        public int PointsBetweenCP;

        public float SizeOverLifetime; // width; -1 for the trail's own curve

        // What ends it.
        public bool StopOnRimCol;
        public bool StopOnGoalIn;
        public bool StopOnGroundCol;
        public bool StopOnBallOwn;
        public bool StopOnBallDisappear;

        [MemberOf<BallBehaviour.ID>] public int PlayBallState; // it lasts while the ball does this; 5 for anything
        [MemberOf<BallBehaviour.ID>] public int TriggerBallState; // read by nothing
        public bool StopIfBlocked;
    }
}
