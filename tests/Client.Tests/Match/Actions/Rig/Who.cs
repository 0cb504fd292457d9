/// <summary>The players of a row. Only the user has keys; the others stand still until the row moves them.</summary>
public enum Who
{
    User,
    Mate,
    Mate2,
    Rival,
    Rival2,
    Rival3,
}
