using Sideline;
using Sideline.Trees;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>
/// Keeping track of the situation, the last seconds of the clocks, and the special moves that need no tree.
/// </content>
public sealed partial class BTCharacter
{
    /// <summary>Between these seconds on a clock the holder of the ball shoots from wherever he is.</summary>
    private const float LastChance = 3;

    private const float TooLate = 1;

    /// <summary>
    /// The share of his attacks in which a considerate opponent holds back. On its own a tree is stronger than the
    /// policy.
    /// </summary>
    private const float HoldsBack = 0.2f;

    private readonly bool isEnableVimor = true;

    /// <summary>For so many seconds after a shot began, the player begins no other.</summary>
    private readonly float shootDuration = 0.7f;

    private float shootStartTime;
    private float maxOwnerBallTime = 5;
    private float startOwnerBallTime;
    private int minScoreUserBeyondAI = -1;
    private int maxVimorCount;
    private int vimorCount;
    private ID currentVimor;
    private bool isVimor;
    private int currentAttackTeam = -1;
    private ECharacterState m_preState;

    /// <summary>Runs while the player is in the middle of something that the tree must not disturb.</summary>
    public Status UpdateCurState() => CheckCurState();

    private static bool IsHolding(ECharacterState state)
        => state is ECharacterState.E_Ball or ECharacterState.E_BallClear;

    private Status CheckCurState()
    {
        if (action is ID.Receive or ID.Pickup or ID.Shoot or ID.Stun or ID.TollanDrill)
        {
            return Status.Running;
        }

        if (m_curState == ECharacterState.E_Ball
            && (!attacks || (currentAttackTeam != -1 && currentAttackTeam != game.attackTeam)))
        {
            m_curState = ECharacterState.E_BallClear;
        }

        if (IsHolding(m_curState) && !IsHolding(m_preState))
        {
            startOwnerBallTime = now;
            AIControlUtil.BeginAttack(m_character, minScoreUserBeyondAI, HoldsBack);
        }

        m_preState = m_curState;
        if (m_curState == ECharacterState.E_Ball && holdsBall && !IsPassing()
            && (game.matchRemainTime is > TooLate and < LastChance
                || game.attackRemainTime is > TooLate and < LastChance))
        {
            m_Behaviorcontrol.Shoot();
            if (action is ID.Shoot or ID.TollanDrill)
            {
                return Status.Running;
            }
        }

        currentAttackTeam = game.attackTeam;
        return IsBusyWithVimor() ? Status.Running : Status.Success;
    }

    /// <summary>Now and then a player tries his special move by himself.</summary>
    private bool IsBusyWithVimor()
    {
        if (isEnableVimor && m_curState is not (ECharacterState.E_Idle or ECharacterState.E_LoseBall_Air
            or ECharacterState.E_Jumpball or ECharacterState.E_DefenceReady))
        {
            if (action == ID.DivingSmash)
            {
                return true;
            }

            if (Chance.Play.Range(0f, 100f) < 5)
            {
                currentVimor = VimorSkill(GetIDForVimor());
            }
        }

        return action is ID.BackstepJumpShot or ID.VimorDoubleClutch;
    }

    /// <summary>Starts the special move of a character who needs no ball for it, and answers which.</summary>
    private ID VimorSkill(int modelIndex)
    {
        ID move = BehavTreeConfig.instance.GetVimorByModelIndex(modelIndex);
        bool isTime = move switch
        {
            ID.PowerBoxout => !holdsBall && rimDistance < 4
                && AIControlUtil.GetMinEnemyDistnace(m_character) <= m_character.stat.global.powerBoxoutRange,
            ID.StealAndCatch or ID.PowerRebound or ID.DivingSmash => true,
            _ => false,
        };
        if (!isEnableVimor || vimorCount >= maxVimorCount || !isTime || !Try(move))
        {
            return ID.None;
        }

        vimorCount++;
        return move;
    }

    /// <summary>Tries <see cref="VimorSkill"/>, and holds the button when it began.</summary>
    private bool StartsVimor()
    {
        if ((currentVimor = VimorSkill(GetIDForVimor())) == ID.None)
        {
            return false;
        }

        input.vimor = true;
        return true;
    }

    private bool IsInVimor() => currentVimor != ID.None && action == currentVimor;

    /// <summary>The holder of the ball has something more urgent to do than to walk.</summary>
    private bool HandleSpecificSituation()
        => m_curState == ECharacterState.E_Ball && holdsBall
            && ((!isShooting && HandleVimorSkill() != Status.Failure) || HandleOvertime() != Status.Failure);

    private Status HandleVimorSkill()
    {
        if (!isEnableVimor)
        {
            return Status.Failure;
        }

        if (isVimor)
        {
            return WatchWithVimor(ref isVimor, currentVimor != ID.None && action == ID.Stuck);
        }

        currentVimor = ID.None;
        return StartsVimor() ? Begin(out isVimor) : Status.Failure;
    }

    private Status HandleOvertime()
    {
        if (game.matchRemainTime is <= TooLate or > LastChance || game.attackRemainTime is <= TooLate or > LastChance)
        {
            return Status.Failure;
        }

        if (!attacks)
        {
            return GiveUpShot();
        }

        if (isShooting)
        {
            return WatchWithVimor(ref isShooting, IsInPlainShot());
        }

        if (!ValidateCondition() || IsPassing())
        {
            return Status.Failure;
        }

        if (!StartsVimor())
        {
            m_Behaviorcontrol.Shoot();
        }

        return BeginShot(out isShooting);
    }

    private bool IsPassing() => AIControlUtil.IsPassing(ball) || action == ID.Pass;

    private bool ValidateCondition() => holdsBall && action != ID.Stun && ValidateShootTime() && ValidateShootRange();

    private bool ValidateShootTime() => now - shootStartTime >= shootDuration;

    /// <summary>No place is too far for a shot, unless a script says so.</summary>
    private bool ValidateShootRange() => true;
}
