namespace Config;

/// <summary>Where a title comes from.</summary>
public enum TitleGroupID
{
    acitivity = 1,
    other = 2,
}
