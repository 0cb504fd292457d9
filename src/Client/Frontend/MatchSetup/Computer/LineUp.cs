using Sideline;

/// <summary>
/// Who plays in a match against the computer. The user plays a character whom he owns; his team-mates can be anybody
/// who is not on the other side.
/// </summary>
public sealed class LineUp
{
    /// <summary>The positions that a team wants, the most needed first: a big man, a guard, a wing.</summary>
    private static readonly string[][] s_roles = [["C", "PF"], ["PG", "SG"], ["SF"]];

    /// <summary>Whether both sides may have the same characters, as between two accounts.</summary>
    private readonly bool _mayShare;

    /// <summary>The team that somebody has chosen, against that of another account. What has become of his own since is mended.</summary>
    public LineUp(int[] rivals, IEnumerable<int> mates, int own)
        : this(rivals, mates.ToList(), own == 0 ? Shown : own, mayShare: true)
    {
    }

    /// <summary>
    /// Has whoever stands in the lobby play for the user, with the team-mates who are wanted as far as they are allowed.
    /// The other seats make it a sound team, with those whom he has before all others.
    /// </summary>
    /// <param name="rivals">The computer's characters, as many as play on each side.</param>
    /// <param name="mates">Whom the user's team wants, the most welcome first.</param>
    public LineUp(int[] rivals, IEnumerable<int> mates)
        : this(rivals, mates.ToList(), Shown, mayShare: false)
    {
    }

    private LineUp(int[] rivals, List<int> mates, int own, bool mayShare)
    {
        (Rivals, _mayShare) = (rivals, mayShare);
        List<CharacterData> owned = ChoicesFor(0);
        Own.Add((owned.Find(character => character.characterID == own) ?? owned[0]).characterID);
        while (Own.Count < rivals.Length)
        {
            List<CharacterData> free = ChoicesFor(Own.Count).FindAll(character => !Own.Contains(character.characterID));
            string[]? needed = s_roles.FirstOrDefault(
                role => !Own.Exists(id => role.Contains(Catalogue.GetCharacterPositionByID(id))));

            // Those whom he has come first: only when none is left can it be anybody.
            List<CharacterData> best = free.FindAll(each => each.IsOwnerCharacter == free[0].IsOwnerCharacter);
            Own.Add((mates.Select(id => free.Find(each => each.characterID == id)).FirstOrDefault(each => each is not null)
                ?? best.Find(character => needed?.Contains(character.position) == true)
                ?? best[0]).characterID);
        }
    }

    /// <summary>The user's characters, his own first.</summary>
    public List<int> Own { get; } = [];

    /// <summary>The computer's characters.</summary>
    public int[] Rivals { get; }

    /// <summary>The team that they come from.</summary>
    public TrainFormationData Team { get; private init; } = new();

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>The character who stands in the lobby.</summary>
    private static int Shown => Catalogue.GetCharacterIDBySkinID(Account.ShowLobbyCharacterID);

    /// <summary>Draws the computer's team, and gives the user the one that he wants.</summary>
    /// <param name="size">How many play on a side.</param>
    /// <param name="difficulty">Decides from which teams the computer's is drawn.</param>
    /// <param name="mates">Whom the user's team wants, the most welcome first.</param>
    public static LineUp Draw(int size, int difficulty, IReadOnlyList<int> mates)
    {
        TrainFormationData team = DrawTeam(size, difficulty);
        int[] players = [.. new[] { team.player1, team.player2, team.player3 }.Where(id => id != 0)];
        return new(size == 1 ? [Draw(players)] : players, mates) { Team = team };
    }

    /// <summary>The teams of a stage of the story, which wishes for team-mates too.</summary>
    public static LineUp For(Story.Story_Stage stage)
    {
        return new([.. CharactersOf(stage.enermy_team)], CharactersOf(stage.self_team));

        static List<int> CharactersOf(Story.StoryTeam team) => team.playerID.ConvertAll(Catalogue.GetCharacterIDBySkinID);
    }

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
                .Where(each => each.characterID != Own[0] && !IsBarred(each.characterID))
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
            Own[left] = IsBarred(displaced)
                ? ChoicesFor(left).First(character => !Own.Contains(character.characterID)).characterID
                : displaced;
        }
    }

    private bool IsBarred(int id) => !_mayShare && Rivals.Contains(id);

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
