/// <summary>The teams of a difficulty.</summary>
public sealed class TrainDiffData
{
    public int diff;
    public List<TrainFormationData> TrainList = [];
}
