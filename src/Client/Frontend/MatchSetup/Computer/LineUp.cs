using Sideline;

/// <summary>
/// Who plays in a match against the computer. The user plays a character whom he owns; his team-mates can be anybody
/// who is not on the other side.
/// </summary>
public sealed class LineUp
{
    /// <summary>The positions that a team wants, the most needed first: a big man, a guard, a wing.</summary>
    private static readonly string[][] s_roles = [["C", "PF"], ["PG", "SG"], ["SF"]];

    /// <summary>
    /// Draws the computer's team, and gives the user the team that he had last or else a sound one, with those whom he
    /// has before all others.
    /// </summary>
    /// <param name="size">How many play on a side.</param>
    /// <param name="difficulty">Decides from which teams the computer's is drawn.</param>
    /// <param name="before">The user's team of the last match, as far as it is still allowed.</param>
    public LineUp(int size, int difficulty, IReadOnlyList<int> before)
    {
        Team = DrawTeam(size, difficulty);
        int[] players = [.. new[] { Team.player1, Team.player2, Team.player3 }.Where(id => id != 0)];
        Rivals = size == 1 ? [Draw(players)] : players;
        int shown = Catalogue.GetCharacterIDBySkinID(Account.ShowLobbyCharacterID);
        List<CharacterData> owned = ChoicesFor(0);
        Own.Add((owned.Find(character => character.characterID == shown) ?? owned[0]).characterID);
        while (Own.Count < size)
        {
            List<CharacterData> free = ChoicesFor(Own.Count).FindAll(character => !Own.Contains(character.characterID));
            string[]? needed = s_roles.FirstOrDefault(
                role => !Own.Exists(id => role.Contains(Catalogue.GetCharacterPositionByID(id))));

            // Those whom he has come first: only when none is left can it be anybody.
            List<CharacterData> best = free.FindAll(each => each.IsOwnerCharacter == free[0].IsOwnerCharacter);
            Own.Add((free.Find(character => before.Skip(1).Contains(character.characterID))
                ?? best.Find(character => needed?.Contains(character.position) == true)
                ?? best[0]).characterID);
        }
    }

    /// <summary>The user's characters, his own first.</summary>
    public List<int> Own { get; } = [];

    /// <summary>The computer's characters.</summary>
    public int[] Rivals { get; }

    /// <summary>The team that they come from.</summary>
    public TrainFormationData Team { get; }

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>The skin in which a character of the user's team plays.</summary>
    public static SkinData SkinOf(int id)
        => (Account.GetPlayerById(id) is { } owned ? Account.GetSkinData(owned) : null) ?? FirstSkinOf(id);

    public static SkinData FirstSkinOf(int id)
        => Catalogue.GetFirstSkinData(id) ?? throw new ArgumentException($"Character {id} has no skin.", nameof(id));

    /// <summary>Who can take a seat of the user's team, the owned ones first.</summary>
    public List<CharacterData> ChoicesFor(int seat)
    {
        List<CharacterData> all = CharacterDataManager.characterList;
        if (seat > 0)
        {
            return [.. all
                .Where(each => each.characterID != Own[0] && !Rivals.Contains(each.characterID))
                .OrderBy(each => !each.IsOwnerCharacter)];
        }

        // Before the back end has named any, there is still the one whom every account begins with.
        return all.FindAll(character => character.IsOwnerCharacter) is { Count: > 0 } owned
            ? owned
            : all.FindAll(each => each.owned == 1);
    }

    /// <summary>
    /// Puts a character on a seat. If he had another, who sat here takes that, or else the first who is free.
    /// </summary>
    public void Seat(int seat, int id)
    {
        int left = Own.IndexOf(id);
        int displaced = Own[seat];
        Own[seat] = id;
        if (left >= 0 && left != seat)
        {
            Own[left] = Rivals.Contains(displaced)
                ? ChoicesFor(left).First(character => !Own.Contains(character.characterID)).characterID
                : displaced;
        }
    }

    /// <summary>One a side has no teams: its player comes out of those for two.</summary>
    private static TrainFormationData DrawTeam(int size, int difficulty)
    {
        List<TrainFormationData> teams = [];
        TrainFormationManager.instance.LoadData(
            teams.AddRange,
            size == 3
                ? TrainFormationManager.EnumTrainDataType.Three_VS_Three
                : TrainFormationManager.EnumTrainDataType.Two_VS_Two);
        return Draw(teams.FindAll(team => team.dif == difficulty) is { Count: > 0 } fitting ? fitting : teams);
    }

    private static T Draw<T>(IReadOnlyList<T> all) => all[Chance.Play.Range(0, all.Count)];
}
