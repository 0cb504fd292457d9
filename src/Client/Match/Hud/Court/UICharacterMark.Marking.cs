using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Who marks whom, and which sectors are shown for it.</content>
public partial class UICharacterMark
{
    /// <summary>The defenders who are confirmed to mark this player.</summary>
    public readonly List<Character> characterListMark = [];

    /// <summary>The attackers whom this player is confirmed to mark.</summary>
    public readonly List<Character> MarkTargetList = [];

    /// <summary>The markers that the last confirmation about this player named.</summary>
    public readonly List<uint> markCharacterIDList = [];

    private MarkRangeTable.Row? shot_noMarkTableRow;
    private MarkRangeTable.Row? range_noMarkTableRow;

    /// <summary>The attacker whom the user is to mark.</summary>
    internal static Character? UsersMan => Character.user is { } user ? Character.GetByID(user.m_uDefenceTargetID) : null;

    /// <summary>One frame's upkeep of the marking, and of the one sector that is to be seen for it.</summary>
    public void UpdateArc(bool hasArc)
    {
        if (IsObserving || !hasArc || m_ownerCharacter is not { } user || Ball.Instance is not { } ball)
        {
            return;
        }

        if (user.IsAttackTeam())
        {
            CheckMarkList();
            user.stat.GetMarkingCharactersUI();
        }
        else if (ball.owner != null || (ball.IsLooseBall() && GameManager.Current.isDuringGame))
        {
            if (ball.owner is { } holder && holder != user && !user.m_jumpballstart)
            {
                user.m_jumpballstart = true;
                user.positioner.SetTarget();
            }

            CheckMarkTargetList();
            user.stat.GetMarkingCharactersUI();
        }

        ShowSector(user, ball);
    }

    /// <summary>Drops the attackers who have got away from this player.</summary>
    public void CheckMarkTargetList()
    {
        if (IsObserving || m_ownerCharacter is not { } owner)
        {
            return;
        }

        for (int i = MarkTargetList.Count - 1; i >= 0; i--)
        {
            if (!Covers(MarkTargetList[i], owner))
            {
                MarkTargetList.RemoveAt(i);
            }
        }
    }

    /// <summary>Drops the defenders whom this player has shaken off.</summary>
    public void CheckMarkList()
    {
        if (IsObserving || m_ownerCharacter is not { } owner)
        {
            return;
        }

        for (int i = characterListMark.Count - 1; i >= 0; i--)
        {
            if (!Covers(owner, characterListMark[i]))
            {
                characterListMark.RemoveAt(i);
            }
        }
    }

    private static bool IsInSector(Character attacker, Character defender, float radius, float angle)
    {
        Vector3 apex = attacker.position.YZero();
        return VectorEx.PointInArc(
            apex, radius, angle, VectorEx.Yaw(Stage.Current.ToRim(apex)), defender.position.YZero());
    }

    /// <summary>
    /// While the other team has the ball the user sees the sector of his man, who is nobody else's to show or to hide.
    /// He sees his own while he could shoot, and until the ball of a shot has left.
    /// </summary>
    private void ShowSector(Character user, Ball ball)
    {
        GameManager match = GameManager.Current;
        bool isFree = ball.state.behaviour == BallBehaviour.ID.SHOOT
            || (ball.IsLooseBall() && match.state.behaviour != GameBehaviour.ID.Jumpball);
        Character? shown = user.IsAttackTeam() || isFree ? null : UsersMan;
        shown?.mark.OrNull()?.UpdateCircularSectorColor(!user.stat.marksHisMan);

        CharacterBehaviour.ID action = user.state.behaviour;
        bool canShoot = CharacterBehaviourEx.IsShootAction(action) ? _isSectorWanted
            : Array.IndexOf(actionTypes, CharacterBehaviourEx.GetActionType(action)) >= 0
                || Array.IndexOf(characterBehaviours, action) >= 0;
        if (canShoot && match.isDuringGame && ball.IsOwner(user.charID))
        {
            shown = user;
        }

        foreach (Character each in Character.GetAll())
        {
            each.mark.OrNull()?.SetActiveCircularSector(each == shown);
        }
    }

    private void UpdateMode() => UpdateArc(markData[(int)currentMode].hasArc);

    /// <summary>Whether a defender stands in one of an attacker's two sectors.</summary>
    private bool Covers(Character attacker, Character defender)
        => (range_noMarkTableRow is { } near && IsInSector(attacker, defender, near.MarkRadius, near.MarkAngle))
            || (shot_noMarkTableRow is { } far && IsInSector(attacker, defender, far.MarkRadius, far.MarkAngle));

    private bool IsInsideMark()
        => (shot_noMarkTableRow is { } far && IsInsideCircularSector(far.MarkRadius, far.MarkAngle))
            || (range_noMarkTableRow is { } near && IsInsideCircularSector(near.MarkRadius, near.MarkAngle));

    private bool IsInsideCircularSector(float arcRadius, float arcAngle)
    {
        if (m_ownerCharacter is not { } owner)
        {
            return false;
        }

        foreach (Character opponent in Character.GetAllByTeam(owner.opponentTeam))
        {
            if (IsInSector(owner, opponent, arcRadius, arcAngle))
            {
                return true;
            }
        }

        return false;
    }
}
