using System.Numerics;

namespace Zanra;

/// <content>Who marks whom.</content>
public sealed partial class CharacterManager
{
    /// <summary>A player's place in his team's formation.</summary>
    public readonly Dictionary<Character, int> positionIndexDictionary = [];

    public void ChangePositionIndex(Character charater, int i) => positionIndexDictionary[charater] = i;

    public bool UserIsAttackTeam() => throw new NotImplementedException();

    public bool IsInShootMarkRange(Vector3 shooterPos, Vector3 targetPos, float arcYaw, float markRangeReduce)
        => throw new NotImplementedException();

    /// <summary>Fills a list with the opponents who mark a shooter.</summary>
    public bool GetShootMarkmans(Character shooter, List<Character>? outList) => throw new NotImplementedException();

    public bool ExistShootMarkmans(Character shooter) => throw new NotImplementedException();
}
