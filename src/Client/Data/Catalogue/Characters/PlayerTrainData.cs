/// <summary>How far a character has come in one project of his training.</summary>
public sealed class PlayerTrainData
{
    public int projectID;
    public int level;
    public int progress;
}
