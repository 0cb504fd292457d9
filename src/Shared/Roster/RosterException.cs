/// <summary>Something wrong with a player of the roster.</summary>
internal sealed class RosterException(int line, string problem) : FormatException(problem)
{
    /// <summary>Where he stands in the roster.</summary>
    public int Line => line;
}
