/// <content>The records behind the rows.</content>
public sealed partial class GameResultHeroSlot
{
    /// <summary>What one player did in a match. The list of replays stores it under these names, in order.</summary>
    public sealed class GameResultHeroSlotData
    {
        public int uid;

        /// <summary>The model of the character that was played.</summary>
        public int charID;
        public string headIcon = "";
        public string playerName = "";

        /// <summary>Nobody fills it: the model is <see cref="charID"/>.</summary>
        public int model;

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

        /// <summary>Loose balls won.</summary>
        public int loose;
        public int dunk;

        /// <summary>What his deeds are worth in the choice of the MVP; 5 for none.</summary>
        public double grade;

        /// <summary>The experience that the match brought the character.</summary>
        public int addexp;
        public int level;
        public int team;
        public int isMVP;

        /// <summary>The computer played him.</summary>
        public bool isMechine = true;

        /// <summary>The back end says that a person played him.</summary>
        public bool isControl;
        public int twoPointTry;
        public int threePointTry;
        public float attack_evaluation_score;

        /// <summary>The back end's mark for his passing.</summary>
        public float assort_evaluation_score;
        public float guard_evaluation_score;
    }

    /// <summary>The players of the tutorial's result.</summary>
    public sealed class Tutorial_ResultData
    {
        public List<string> plays = [];
    }
}
