namespace Config;

/// <summary>How hard one of the computer's teams is.</summary>
public enum TrainingDifficulty
{
    easy = 1,
    middle = 2,
    hard = 3,
}
