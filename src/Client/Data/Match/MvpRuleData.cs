/// <summary>What the lobby counts for a player's rating, by position.</summary>
public class MvpRuleData
{
    public float id;
    public string pos = "";
    public float score;
    public float three_score;
    public float steal;
    public float block;
    public float rebound;
    public float assists;
    public float dribble;
}
