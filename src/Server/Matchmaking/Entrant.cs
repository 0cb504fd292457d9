namespace BackEnd;

/// <summary>One of the characters who will be on the court.</summary>
/// <param name="owner">Who plays him, or has the computer do it; nobody on a side without people.</param>
/// <param name="picker">Who picks him out of his own characters.</param>
/// <param name="team">0 the home team, 1 the away team.</param>
/// <param name="isComputer">The computer plays him.</param>
public sealed class Entrant(Player? owner, Player? picker, int team, bool isComputer)
{
    public Player? Owner { get; } = owner;

    /// <summary>The owner's account; 0 for none.</summary>
    public int Uid => Owner?.Uid ?? 0;

    public Player? Picker { get; } = picker;

    /// <summary>The account whose character he is, with all that this one has learned and wears; 0 for none.</summary>
    public int Lender => Picker?.Uid ?? 0;

    public int Team { get; } = team;

    public bool IsComputer { get; } = isComputer;

    public int Character { get; private set; }

    /// <summary>The look that his lender has given him; 0 is his own.</summary>
    public int Skin { get; private set; }

    /// <summary>The level at which he plays.</summary>
    public int Level { get; private set; }

    /// <summary>Who helps him: the pair of his owner, also if the computer plays him.</summary>
    public int[] Mentors { get; private set; } = [];

    /// <summary>Makes him a character, as the database knows him. A look whose time is over is his no more.</summary>
    /// <param name="character">Who he becomes.</param>
    /// <param name="borrowedLevel">His level if the lender does not have him.</param>
    /// <param name="world">Where to look him up.</param>
    internal void Become(int character, int borrowedLevel, World world)
    {
        (Character, Mentors) = (character, MentorRequests.PairOf(world.Database, Uid));
        (Level, Skin) = world.Database.Find<(int, int)?>(
            $"""
            SELECT exp, iif(skins.until BETWEEN 1 AND {world.Now}, 0, skin) FROM characters
            LEFT JOIN skins ON skins.uid = characters.uid AND skins.id = skin
            WHERE characters.uid = {Lender} AND characters.id = {character}
            """,
            row => (Economy.CharacterLevel(row.GetInt32(0)), row.GetInt32(1))) ?? (borrowedLevel, 0);
    }
}
