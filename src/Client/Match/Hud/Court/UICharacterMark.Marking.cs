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

    /// <summary>The sectors have been cleared for this attack of the user's team.</summary>
    public bool firstReset;

    /// <summary>Everybody whose sector was last cleared.</summary>
    public List<Character> characterList = [];

    private MarkRangeTable.Row? shot_noMarkTableRow;
    private MarkRangeTable.Row? range_noMarkTableRow;

    /// <summary>The attacker whom the user is to mark.</summary>
    internal static Character? UsersMan => Character.user is not { } user ? null
        : GameModeHelper.singlePlay ? user.markCharacter_single
        : Character.GetByID(user.m_uDefenceTargetID);

    public void OnGameStateChanged(GameState gameState)
    {
        if (IsUsers && gameState.behaviour == GameBehaviour.ID.BallClear && m_ownerCharacter?.IsAttackTeam() == false)
        {
            UsersMan?.mark.SetActiveCircularSector(true);
        }
    }

    public void OnBallStateChanged(BallState ballState)
    {
        if (!IsUsers || m_ownerCharacter is not { } user || !GameManager.Current.isDuringGame)
        {
            return;
        }

        if (ballState.behaviour == BallBehaviour.ID.SHOOT && Ball.Current.state.charID == user.charID)
        {
            SetActiveCircularSector(false);
        }
        else if (ballState.behaviour == BallBehaviour.ID.OWNED && Ball.Current.owner?.team == user.opponentTeam)
        {
            UsersMan?.mark.SetActiveCircularSector(true);
        }
    }

    /// <summary>The user sees his own sector while he could shoot, and until the ball of a shot has left.</summary>
    public void OnCharacterStateChanged(CharacterState characterState)
    {
        CharacterBehaviour.ID action = characterState.behaviour;
        if (!IsUsers || CharacterBehaviourEx.IsShootAction(action))
        {
            return;
        }

        bool canShoot = (Array.IndexOf(actionTypes, CharacterBehaviourEx.GetActionType(action)) >= 0
                || Array.IndexOf(characterBehaviours, action) >= 0)
            && GameManager.Current.isDuringGame && Ball.Current.IsOwner(Character.userCharID);
        if (canShoot)
        {
            TurnToRim();
        }

        SetActiveMarkCircularSector(canShoot);
    }

    /// <summary>One frame's upkeep of the marking.</summary>
    public void UpdateArc(bool hasArc)
    {
        if (IsObserving || !hasArc || m_ownerCharacter is not { } owner || Character.user is not { } user
            || Ball.Instance is not { } ball)
        {
            return;
        }

        bool isLoose = ball.IsLooseBall() && GameManager.Current.isDuringGame;
        if (isLoose || ball.state.behaviour == BallBehaviour.ID.SHOOT)
        {
            ResetMark();
        }

        if (!isLoose && !user.IsAttackTeam())
        {
            if (ball.owner == null)
            {
                return;
            }

            if (ball.owner != user && !user.m_jumpballstart)
            {
                user.m_jumpballstart = true;
                user.positioner.SetTarget();
            }
        }

        if (CharacterManager.Current.UserIsAttackTeam())
        {
            CheckMarkList();
            if (!firstReset)
            {
                firstReset = true;
                ResetMark();
            }
        }
        else
        {
            firstReset = false;
            CheckMarkTargetList();
            owner.stat.RenderMarkTarget();
        }

        owner.stat.GetMarkingCharactersUI();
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
            Character man = MarkTargetList[i];
            if (!Covers(man, owner))
            {
                MarkTargetList.RemoveAt(i);
                owner.stat.RemoveRenderMarkTarget(man);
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

    /// <summary>Hides everybody's sector.</summary>
    public void ResetMark()
    {
        characterList = Character.GetAll();
        foreach (Character character in characterList)
        {
            character.mark.OrNull()?.SetActiveCircularSector(false);
        }
    }

    private static bool IsInSector(Character attacker, Character defender, float radius, float angle)
    {
        Vector3 apex = attacker.position.YZero();
        return VectorEx.PointInArc(
            apex, radius, angle, VectorEx.Yaw(Stage.Current.ToRim(apex)), defender.position.YZero());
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
