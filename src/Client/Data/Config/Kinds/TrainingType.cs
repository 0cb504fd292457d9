namespace Config;

/// <summary>The size of a match against the computer.</summary>
public enum TrainingType
{
    _1v1 = 1,
    _2v2 = 2,
    _3v3 = 3,
}
