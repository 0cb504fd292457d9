/// <summary>A stage of the ladder.</summary>
public sealed class DivisionData
{
    public const int TopStage = 1;

    /// <summary>The lowest stage from which one can fall.</summary>
    public const int LowestAtRisk = 18;

    /// <summary>Its number; 1 is the highest.</summary>
    public int stage;

    /// <summary>The metal that it shares with its neighbours, from 1.</summary>
    public int phase;

    /// <summary>The number of its icon, from 0.</summary>
    public int icon;

    /// <summary>The number beside the icon; 0 for none.</summary>
    public int rank_list;

    /// <summary>The stars that lead on to the next stage.</summary>
    public int star;

    /// <summary>The score at which a series for promotion begins.</summary>
    public int upGradeScore;

    /// <summary>How many matches that series has.</summary>
    public int upGradeGame;

    /// <summary>How many wins in a row give a further star.</summary>
    public int starWin;

    /// <summary>What it gives at the end of a season.</summary>
    public List<RewardData> rewardList = [];

    /// <summary>What it is called in the player's language.</summary>
    public string name => Localization.Localize($"Division_{phase}") + (rank_list > 0 ? $" {rank_list}" : "");
}
