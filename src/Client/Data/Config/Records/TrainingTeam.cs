namespace Config;

/// <summary>One of the computer's teams. Its title and description are keys of the language table.</summary>
public sealed record TrainingTeam(
    int id,
    string name,
    string designName,
    TrainingType trainingType,
    TrainingDifficulty difficulty,
    string title,
    string description,
    IReadOnlyList<TrainingPlayer> players) : Table<TrainingTeam>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int team1 = 1, team2 = 2, team3 = 3, team4 = 4, team5 = 5, team6 = 6, team7 = 7, team8 = 8;
    }
}
