namespace Config;

/// <summary>A step of training: what it adds, and the experience that it takes.</summary>
public sealed record TrainingLevelValue(int value, int needExp) : Fields<TrainingLevelValue>;
