using Tables;

/// <summary>The trails behind the ball: which actions draw them, how they look, what ends them.</summary>
[Table("assets/zanragame/res/tables/traileffectdata.csv")]
public static partial class TrailEffectDataTable
{
    public sealed class Row
    {
        public int index;
        public string CharacterBehaviour = "";
        public bool StartOnStateStart;
        public bool ignoreBallOut;
        public string material = "";
        public float DelayedStart;
        public float lifeTime;
        public float tile;
        public float minControlPoint;
        public int maxControlPoint;
        public int PointsBetweenCP;
        public float SizeOverLifetime;
        public bool StopOnRimCol;
        public bool StopOnGoalIn;
        public bool StopOnGroundCol;
        public bool StopOnBallOwn;
        public bool StopOnBallDisappear;
        public int PlayBallState;
        public int TriggerBallState;
        public bool StopIfBlocked;
    }
}
