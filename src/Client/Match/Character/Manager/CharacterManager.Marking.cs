using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Who marks whom.</content>
public sealed partial class CharacterManager
{
    /// <summary>A player's place in his team's formation.</summary>
    public readonly Dictionary<Character, int> positionIndexDictionary = [];

    private MarkRangeTable.Row? _shot_noMarkTableRow;
    private MarkRangeTable.Row? _range_noMarkTableRow;

    public MarkRangeTable.Row? shot_noMarkTableRow => _shot_noMarkTableRow ??= MarkRangeTable.Find_name("shot_mark");

    public MarkRangeTable.Row? range_noMarkTableRow => _range_noMarkTableRow ??= MarkRangeTable.Find_name("range_mark");

    public void ChangePositionIndex(Character charater, int i) => positionIndexDictionary[charater] = i;

    /// <summary>The user's team attacks; while watching, that of the player whom he follows.</summary>
    public bool UserIsAttackTeam() => Viewer.Watched?.IsAttackTeam() == true;

    /// <summary>A point lies in one of the sectors that open from a shooter toward the rim.</summary>
    public bool IsInShootMarkRange(Vector3 shooterPos, Vector3 targetPos, float arcYaw, float markRangeReduce)
    {
        return Reaches(range_noMarkTableRow) || Reaches(shot_noMarkTableRow);

        bool Reaches(MarkRangeTable.Row? row) => row is not null && VectorEx.PointInArc(
            shooterPos.YZero(), row.MarkRadius + markRangeReduce, row.MarkAngle, arcYaw, targetPos.YZero());
    }

    /// <summary>Fills a list with the opponents who mark a shooter.</summary>
    public bool GetShootMarkmans(Character shooter, List<Character>? outList)
    {
        if (outList is null)
        {
            return false;
        }

        outList.Clear();
        float yaw = YawToRim(shooter);
        foreach (Character opponent in GetAllByTeam(shooter.opponentTeam))
        {
            if (Marks(opponent, shooter, yaw))
            {
                outList.Add(opponent);
            }
        }

        return outList.Count > 0;
    }

    public bool ExistShootMarkmans(Character shooter)
    {
        float yaw = YawToRim(shooter);
        foreach (Character opponent in GetAllByTeam(shooter.opponentTeam))
        {
            if (Marks(opponent, shooter, yaw))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Whether a defender stands where he marks a shooter.</summary>
    public bool Marks(Character opponent, Character shooter) => Marks(opponent, shooter, YawToRim(shooter));

    private static float YawToRim(Character shooter) => VectorEx.Yaw(Stage.Current.ToRim(shooter.position));

    private bool Marks(Character opponent, Character shooter, float yaw)
    {
        float widening = shooter.GetApplySpecificStat(MentorBehaviour.ID.MiddleShotMarkRangeReduce, 0f)
            + shooter.GetApplySpecificStat(MentorBehaviour.ID.ThreeShotMarkRangeReduce, 0f)
            + opponent.GetApplySpecificStat(MentorBehaviour.ID.MiddleMarkRangeBonus, 0f)
            + opponent.GetApplySpecificStat(MentorBehaviour.ID.ThreeMarkRangeBonus, 0f);
        return IsInShootMarkRange(shooter.position, opponent.position, yaw, widening);
    }
}
