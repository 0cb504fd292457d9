namespace BackEnd;

/// <summary>What one player did in a match.</summary>
public record Figures
{
    public int Points { get; init; }

    public int Threes { get; init; }

    public int Rebounds { get; init; }

    public int Blocks { get; init; }

    public int Assists { get; init; }

    public int Steals { get; init; }

    public int LooseBalls { get; init; }

    /// <summary>Writes them into an ended row of "matches".</summary>
    internal void Keep(Database database, long match) => database.Execute($"""
        UPDATE matches SET points = {Points}, threes = {Threes}, rebounds = {Rebounds}, blocks = {Blocks},
            assists = {Assists}, steals = {Steals}, loose_balls = {LooseBalls}
        WHERE id = {match}
        """);
}
