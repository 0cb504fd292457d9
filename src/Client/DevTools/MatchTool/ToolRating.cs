/// <summary>One of the ratings that the match tool lets a developer change.</summary>
/// <param name="Name">What it is called in a saved record.</param>
/// <param name="Row">The editor's row with its field.</param>
/// <param name="Training">The number of the training that raises it.</param>
/// <param name="In">Its place among a character's ratings.</param>
internal sealed record ToolRating(string Name, string Row, int Training, ToolRating.Cell In)
{
    public delegate ref float Cell(PlayerAttributeData ratings);

    /// <summary>All of them, as they stand in a record.</summary>
    public static ToolRating[] All { get; } =
    [
        new("dunk", "dunk", 12, ratings => ref ratings.dunk),
        new("closeshot", "closeshot", 3, ratings => ref ratings.layInShot),
        new("farshot", "farshot", 6, ratings => ref ratings.perimeterShot),
        new("threepoint", "threepoint", 7, ratings => ref ratings.threepointShot),
        new("steal", "steal", 14, ratings => ref ratings.steal),
        new("block", "block", 4, ratings => ref ratings.block),
        new("backboard", "backboard", 8, ratings => ref ratings.rebound),
        new("physial", "physical", 1, ratings => ref ratings.body),
        new("dribble", "dribble", 2, ratings => ref ratings.dribble),
        new("pass", "pass", 13, ratings => ref ratings.pass),
        new("jump", "jump", 10, ratings => ref ratings.jump),
        new("run", "run", 11, ratings => ref ratings.speed),
        new("recovery", "recovery", 9, ratings => ref ratings.spirit),
        new("consume", "consume", 5, ratings => ref ratings.consume),
    ];
}
