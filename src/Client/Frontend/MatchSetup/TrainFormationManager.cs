using Config;

/// <summary>The teams that the computer fields.</summary>
public sealed class TrainFormationManager
{
    private readonly Dictionary<TrainingType, List<TrainFormationData>> _teams = [];

    public enum EnumTrainDataType
    {
        Two_VS_Two = 0,
        Three_VS_Three = 1,
    }

    public static TrainFormationManager instance { get; } = new();

    /// <summary>Hands over the teams of a size before the call returns. They are made once.</summary>
    public void LoadData(Action<List<TrainFormationData>>? callback, EnumTrainDataType trainType)
    {
        TrainingType size = trainType == EnumTrainDataType.Three_VS_Three ? TrainingType._3v3 : TrainingType._2v2;
        if (!_teams.TryGetValue(size, out List<TrainFormationData>? teams))
        {
            Loader.LoadGroup(Loader.Group.Training);
            _teams[size]
                = teams = [.. TrainingTeam.configs.Where(team => team.trainingType == size).Select(FormationOf)];
        }

        callback?.Invoke(teams);
    }

    private static TrainFormationData FormationOf(TrainingTeam team)
    {
        TrainingPlayer[] seats = [.. team.players, .. Enumerable.Repeat(new TrainingPlayer(0, ""), 3)];
        return new TrainFormationData
        {
            id = team.id,
            title = team.title,
            player1 = seats[0].id,
            player2 = seats[1].id,
            player3 = seats[2].id,
            name1 = seats[0].name,
            name2 = seats[1].name,
            name3 = seats[2].name,
            dif = (int)team.difficulty,
            desc = team.description,
        };
    }
}
