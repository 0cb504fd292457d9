namespace Config;

/// <summary>What a coach asks for, known by its number alone.</summary>
public enum CoachCondition
{
}
