/// <summary>One player's row of a match's result.</summary>
[StandIn("the row on the screen")]
public sealed partial class GameResultHeroSlot
{
    [StandIn("grades, the MVP and what else only the result screen shows")]
    public sealed class GameResultHeroSlotData
    {
        public int uid;

        /// <summary>The model of the character that was played.</summary>
        public int charID;
        public string playerName = "";

        /// <summary>Baskets for two points.</summary>
        public int score;

        /// <summary>Baskets for three points.</summary>
        public int three_score;

        /// <summary>Points.</summary>
        public int total_score;
        public int rebound;
        public int assists;
        public int steal;
        public int block;
        public int dribble;
        public int loose;
        public int level;
        public int team;
        public int twoPointTry;
        public int threePointTry;
    }
}
