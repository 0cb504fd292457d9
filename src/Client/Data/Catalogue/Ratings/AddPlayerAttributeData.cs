/// <summary>What a level adds to each rating of a character.</summary>
public sealed class AddPlayerAttributeData
{
    public float dunkAdd;
    public float layInShotAdd;
    public float perimeterShotAdd;
    public float threepointShotAdd;
    public float stealAdd;
    public float blockAdd;
    public float reboundAdd;
    public float bodyAdd;
    public float dribbleAdd;
    public float passAdd;
    public float jumpAdd;
    public float speedAdd;
    public float spiritAdd;
    public float consumeAdd;
}
