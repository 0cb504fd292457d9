/// <summary>The fourteen ratings of a character at one level.</summary>
public sealed class PlayerAttributeData
{
    public int level;
    public float dunk;
    public float layInShot;
    public float perimeterShot;
    public float threepointShot;
    public float steal;
    public float block;
    public float rebound;
    public float body;
    public float dribble;
    public float pass;
    public float jump;
    public float speed;
    public float spirit;
    public float consume;

    /// <summary>What this level added.</summary>
    public AddPlayerAttributeData addAttributeData = new();
}
