namespace Config;

/// <summary>A character in one of the computer's teams.</summary>
public sealed record TrainingPlayer(int id, string name) : Fields<TrainingPlayer>;
