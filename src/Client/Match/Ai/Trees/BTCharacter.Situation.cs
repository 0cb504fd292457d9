using System.Numerics;
using Sideline.Trees;

namespace Zanra;

/// <content>What a tree can ask about the play.</content>
public sealed partial class BTCharacter
{
    // The bands of the court, in metres from the ring.
    private readonly float underRimChecked = 1.2f;
    private readonly float underRim = 2;
    private readonly float rimMinMiddle = 3.5f;
    private readonly float rimThreeLineDistance = 7;
    private readonly float rimFarAwayThreeLineDist = 9;

    private float rimDistance => AIControlUtil.GetRimCharacterDistance(m_character);

    private bool isInsideArc => Stage.Current.IsInsideThreePointLine(position.YZero());

    public bool IsBallOwner() => AIControlUtil.IsBallOwner(ball, m_character.charID);

    public bool IsMyTeamBall() => AIControlUtil.IsMyTeamBall(ball, m_character);

    /// <summary>Unlike for the goals, a pass of the opponents is a time to defend and not a ball in flight.</summary>
    public ECharacterState GetPlayingState()
        => IsBallOwner() ? ECharacterState.E_Ball
            : AIControlUtil.IsReboundState(ball) ? ECharacterState.E_Rebound
            : AIControlUtil.IsDefence(ball, m_character) ? ECharacterState.E_Defence
            : AIControlUtil.IsLoseBallAir(ball) ? ECharacterState.E_LoseBall_Air
            : IsMyTeamBall() ? ECharacterState.E_Offence
            : ball.IsLooseBall() ? ECharacterState.E_LoseBall
            : ECharacterState.E_Idle;

    public ECharacterState GetBallClearState() => (ECharacterState)AIControlUtil.GetBallClearState(ball, m_character);

    public bool IsJumpball() => AIControlUtil.IsJumpballFlight(Ball.Instance);

    /// <summary>Always succeeds.</summary>
    public Status IsBallDropDown() => Status.Success;

    public float CharacterToBallDist() => Vector3.Distance(position, ball.position);

    public float CharacterToBallHorizontalDist() => VectorEx.DistanceYZero(position, ball.position);

    /// <summary>
    /// Where to go for the ball: in front of where a shot will arrive, ahead of a miss, else where it is.
    /// </summary>
    public Vector3 GetBallPosition()
    {
        if (ball.state.behaviour != BallBehaviour.ID.SHOOT || IsJumpball()
            || BallAnimation.Find(ball.state.animation) is not { } flight)
        {
            return ball.position;
        }

        return flight.GetFirstCollisionEvent() is { } arrival && now - ball.state.time < arrival.time
            ? flight.GetPosition(arrival.time) - new Vector3(0, 0, 2)
            : ball.PredictPosition(now + 0.5f, false);
    }

    public bool IsUnderRim() => rimDistance <= underRim;

    /// <summary>The player does not stand right behind the board.</summary>
    public bool IsValidPosUnderRim()
        => rimDistance > underRimChecked || MathF.Abs(AIControlUtil.GetRimCharacterSignedAngle(m_character)) < 140;

    public bool InLayupArea() => rimDistance >= underRim && rimDistance < rimMinMiddle;

    public bool InMiddleArea() => isInsideArc && rimDistance >= rimMinMiddle;

    public bool IsOut3PtrLine() => rimDistance > rimThreeLineDistance;

    public bool IsIn3PtValidArea() => !isInsideArc && rimDistance <= rimFarAwayThreeLineDist;

    public bool IsOut3PtValidArea() => rimDistance > rimFarAwayThreeLineDist;

    /// <summary>The player is the one of his team who is farthest out.</summary>
    public bool IsClosest3PtrLine() => GetMostFarCharFromRim() == m_character;

    /// <summary>No other computer player of the team is nearer to the ball.</summary>
    public bool isClosestBall()
    {
        List<Character> team = Character.GetAllByTeam(m_character.team);
        Character? nearest = null;
        float least = 1000;
        foreach (Character member in team)
        {
            if (member.isAI && VectorEx.DistanceYZero(member.position, ball.position) is float distance
                && distance < least)
            {
                (nearest, least) = (member, distance);
            }
        }

        return team.Count < 2 || nearest == m_character;
    }

    public bool isrebound() => isClosestBall();

    /// <summary>An opponent stands somewhere on the player's way to the ring, up to five metres ahead.</summary>
    public bool IsDefensed() => AIControlUtil.IsOpponentTowardRim(m_character, 4);

    public bool CheckFrontDepender() => AIControlUtil.CheckFrontDepender(m_character);

    public bool Blockable() => AIControlUtil.Blockable(m_character);

    /// <summary>A steal would reach the ball now, and the player feels lucky: every call is a new draw.</summary>
    public bool Stealable()
        => FeelsLucky() && CheckFrontBall(m_character)
            && AIControlUtil.PredictGrab(m_character) is (Vector3 root, Vector3 hand, Vector3 ballPos)
            && Determine(m_character, false, root, hand, ballPos, m_character.stat.stealArmLength + 1);

    private static bool CheckFrontBall(Character character)
    {
        Vector3 way = (ball.position - character.position).YZero();
        return AIControlUtil.Angle(character.Transform.Forward, way) <= AIControlUtil.FrontAngle
            && way.Length() <= 1.2f;
    }

    /// <summary>
    /// Whether an arm from the root to the hand touches the ball, on the thief's side of the dribbler.
    /// </summary>
    private static bool Determine(
        Character character, bool movingForward, Vector3 root, Vector3 hand, Vector3 ballPos, float capsuleRadius)
    {
        if (ball.owner is not { } owner || owner.team == character.team || !Zanra.Steal.CanReachBallOf(owner))
        {
            return false;
        }

        if (GameModeHelper.singlePlay
            && AIControlUtil.DistanceToArm(root, hand, -capsuleRadius, ballPos) > capsuleRadius)
        {
            return false;
        }

        return movingForward
            || AIControlUtil.Angle(ballPos - owner.position, character.position - owner.position) <= 100;
    }

    private bool FeelsLucky()
    {
        if (Character.GetAttacker() is null || ball.owner is not { } owner || owner.team == m_character.team)
        {
            return false;
        }

        CharacterStatistic stat = m_character.stat;
        return RandomEx.Percent(stat.GetStealPercent(owner, 0, 0, true) + stat.GetStealAndCatchPercent(owner))
            && m_character.GetZanraBehaviour<MoveSteal>(CharacterBehaviour.ID.MoveSteal)?.CheckMovingSteal(now) != true;
    }

    /// <summary>Who of the team is farthest out, by more than a metre; a centre gives way to anybody else.</summary>
    private Character? GetMostFarCharFromRim()
    {
        Character? best = null;
        float farthest = -10;
        foreach (Character member in Character.GetAllByTeam(m_character.team))
        {
            float distance = AIControlUtil.GetRimCharacterDistance(member);
            if (distance > farthest + 1
                && (best is null || member.gamePosition != Character.GamePosition.C
                    || best.gamePosition == Character.GamePosition.C))
            {
                (best, farthest) = (member, distance);
            }
        }

        return best;
    }
}
