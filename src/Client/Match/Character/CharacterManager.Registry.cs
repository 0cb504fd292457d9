using Sideline;

namespace Zanra;

/// <content>Finding players.</content>
public sealed partial class CharacterManager
{
    /// <summary>Every player by his ID, in order of registration.</summary>
    public readonly OrderedDictionary<uint, Character> characters = [];

    public readonly List<Character> allCharacters = [];
    public readonly OrderedDictionary<int, List<Character>> teamMembers = [];

    private readonly List<Character> _EmptyCharacterList = [];

    public void Add(uint charID, Character c) => throw new NotImplementedException();

    public void Remove(uint charID) => throw new NotImplementedException();

    public Character? Get(uint charID) => characters.GetValueOrDefault(charID);

    /// <summary>The living list: read it, don't change it.</summary>
    public List<Character> GetAll() => allCharacters;

    /// <summary>The team's living list: read it, don't change it.</summary>
    public List<Character> GetAllByTeam(int team) => teamMembers.GetValueOrDefault(team, _EmptyCharacterList);

    public Character? GetByTempID(uint id) => throw new NotImplementedException();

    public Character? GetByUserID(uint id) => throw new NotImplementedException();

    public Character? GetByTableCharacterID(int id) => throw new NotImplementedException();

    public List<Character>.Enumerator GetCharacterEnumerator() => allCharacters.GetEnumerator();

    /// <summary>The user's team, or none without a user.</summary>
    public List<Character>? ours => throw new NotImplementedException();

    public List<Character>? others => throw new NotImplementedException();

    public List<int> teams => [.. teamMembers.Keys];

    public Transform? rim => throw new NotImplementedException();

    public static void ActiveCharacter(bool value, Character c) => throw new NotImplementedException();

    public static void ChangeCharacterTeam(Character c, int team) => throw new NotImplementedException();
}
