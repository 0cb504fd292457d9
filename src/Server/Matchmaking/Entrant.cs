namespace BackEnd;

/// <summary>One of the characters who will be on the court.</summary>
/// <param name="owner">Who picks him, and plays him unless the computer does.</param>
/// <param name="team">0 the home team, 1 the away team.</param>
/// <param name="isComputer">He is a team-mate whom the computer plays.</param>
public sealed class Entrant(Player owner, int team, bool isComputer)
{
    public Player Owner { get; } = owner;

    public int Team { get; } = team;

    public bool IsComputer { get; } = isComputer;

    public int Character { get; private set; }

    /// <summary>The look that his owner has given him; 0 is his own.</summary>
    public int Skin { get; private set; }

    /// <summary>His own level, or for one who is borrowed that of his owner's account.</summary>
    public int Level { get; private set; }

    /// <summary>Makes him a character, as the database knows him. A look whose time is over is his no more.</summary>
    internal void Become(int character, World world)
    {
        Character = character;
        (Level, Skin) = world.Database.Find<(int, int)?>(
            $"""
            SELECT exp, iif(skins.until BETWEEN 1 AND {world.Now}, 0, skin) FROM characters
            LEFT JOIN skins ON skins.uid = characters.uid AND skins.id = skin
            WHERE characters.uid = {Owner.Uid} AND characters.id = {character}
            """,
            row => (Economy.CharacterLevel(row.GetInt32(0)), row.GetInt32(1))) ?? (Owner.Account.Level, 0);
    }
}
