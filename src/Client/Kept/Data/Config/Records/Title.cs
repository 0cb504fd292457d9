namespace Config;

/// <summary>A title that an account can bear.</summary>
public sealed record Title(
    int id,
    string name,
    string designName,
    TitleGroupID groupID,
    int location,
    int obtainType,
    int obtainCondition,
    int limitTime,
    string resourcePath) : Table<Title>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int title1 = 1, title2 = 2, title3 = 3, title4 = 4, title5 = 5, title6 = 6, title7 = 7;
    }
}
