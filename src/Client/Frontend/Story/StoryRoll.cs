/// <summary>A character whom a new player is offered, and how he presents himself.</summary>
public sealed class StoryRoll
{
    public int init_play_id;
    public int transfer_1_id;
    public int transfer_2_id;
    public string action_animation = "";
    public string idle_animation = "";
}
