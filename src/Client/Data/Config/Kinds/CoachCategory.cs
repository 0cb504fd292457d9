namespace Config;

/// <summary>The category of a coach, known by its number alone.</summary>
public enum CoachCategory
{
}
