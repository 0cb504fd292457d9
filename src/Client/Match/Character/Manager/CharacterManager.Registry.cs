using Sideline;

namespace Zanra;

/// <content>Finding players.</content>
public sealed partial class CharacterManager
{
    /// <summary>Every player by his ID, in order of registration.</summary>
    public readonly OrderedDictionary<uint, Character> characters = [];

    public readonly List<Character> allCharacters = [];

    /// <summary>A team that has had a member keeps its list, even an empty one.</summary>
    public readonly OrderedDictionary<int, List<Character>> teamMembers = [];

    private readonly List<Character> _EmptyCharacterList = [];

    /// <summary>The user's team; none without a user.</summary>
    public List<Character>? ours => Character.user is { } user ? GetAllByTeam(user.team) : null;

    /// <summary>Everybody else, team by team; none without a user.</summary>
    public List<Character>? others
        => Character.user is { } user
            ? [.. teamMembers.Where(each => each.Key != user.team).SelectMany(each => each.Value)]
            : null;

    public List<int> teams => [.. teamMembers.Keys];

    public Transform? rim => Stage.Instance?.rim;

    public void Add(uint charID, Character c)
    {
        if (!characters.TryAdd(charID, c))
        {
            Log.Error($"Two players have the ID {charID}; the second one, {c.nickName}, stays out of the match.");
            return;
        }

        allCharacters.Add(c);
        MembersOf(c.team).Add(c);
    }

    public void Remove(uint charID)
    {
        if (Get(charID) is { } character)
        {
            characters.Remove(charID);
            allCharacters.Remove(character);
            GetAllByTeam(character.team).Remove(character);
        }
    }

    public Character? Get(uint charID) => characters.GetValueOrDefault(charID);

    /// <summary>The living list: read it, don't change it.</summary>
    public List<Character> GetAll() => allCharacters;

    /// <summary>The team's living list: read it, don't change it.</summary>
    public List<Character> GetAllByTeam(int team) => teamMembers.GetValueOrDefault(team, _EmptyCharacterList);

    public Character? GetByTempID(uint id) => allCharacters.Find(each => each.uTempID == id);

    public Character? GetByUserID(uint id) => allCharacters.Find(each => each.uID == id);

    public Character? GetByTableCharacterID(int id) => allCharacters.Find(each => each.characterid == id);

    public List<Character>.Enumerator GetCharacterEnumerator() => allCharacters.GetEnumerator();

    /// <summary>Takes a player into the match or out of it.</summary>
    public static void ActiveCharacter(bool value, Character c)
    {
        CharacterManager manager = Current;
        bool isRegistered = manager.allCharacters.Contains(c);
        if (value && !isRegistered)
        {
            manager.Add(c.charID, c);
        }
        else if (!value && isRegistered)
        {
            manager.Remove(c.charID);
        }

        c.Object.Active = value;
        if (c.uiObject != null)
        {
            c.uiObject.Object.Active = value;
        }
    }

    /// <summary>Moves a player to another team, which attacks from now on.</summary>
    public static void ChangeCharacterTeam(Character c, int team)
    {
        c.team = team;
        GameManager.Current.state.attackTeam = team;
        CharacterManager manager = Current;
        foreach (List<Character> members in manager.teamMembers.Values)
        {
            if (members.Remove(c))
            {
                manager.MembersOf(team).Add(c);
                return;
            }
        }
    }

    private List<Character> MembersOf(int team)
    {
        if (!teamMembers.TryGetValue(team, out List<Character>? members))
        {
            members = [];
            teamMembers.Add(team, members);
        }

        return members;
    }
}
