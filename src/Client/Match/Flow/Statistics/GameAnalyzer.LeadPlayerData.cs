namespace Zanra;

public sealed partial class GameAnalyzer
{
    /// <summary>Who was last announced as the leader in something.</summary>
    public sealed class LeadPlayerData(PointType type)
    {
        /// <summary>The leader's figure at the last announcement.</summary>
        public uint points;

        /// <summary>How often a leader was announced.</summary>
        public uint count;

        public Character? character;

        public PointType pointType => type;
    }
}
