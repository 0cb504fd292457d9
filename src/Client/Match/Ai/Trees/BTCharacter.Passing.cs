using Sideline;
using Sideline.Trees;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Getting rid of the ball, calling for it, and the player's own special move.</content>
public sealed partial class BTCharacter
{
    private const float PassRequestSeconds = 3;

    /// <summary>So many seconds lie between two passes at least.</summary>
    private readonly float minPassDuration = 0.5f;

    /// <summary>For so long the special-move button is held.</summary>
    private const float VimorPressSeconds = 0.3f;

    private bool _pressesVimor;
    private float _vimorPressedAt;
    private float _gaugeBeforePress;
    private float lastPassTime;
    private float passReqStartTime;
    private float passReqDuration = PassRequestSeconds;
    private bool isPass;

    private bool mayPassAgain => now - lastPassTime >= minPassDuration;

    private bool holdsTooLong => holdsBall && now - startOwnerBallTime > maxOwnerBallTime;

    /// <summary>
    /// Passes to whom the stick points at; while the ball must be cleared, to the team-mate farthest out.
    /// </summary>
    public Status Pass()
    {
        if (IsInLongSpecialShot())
        {
            return Status.Failure;
        }

        if (isPass)
        {
            return Watch(ref isPass, action is ID.Pass or ID.AlleyoopPass or ID.DirectPass or ID.Stuck);
        }

        bool clears = m_curState == ECharacterState.E_BallClear;
        if (!mayPassAgain || action == ID.Stuck || (clears && !PointAtFarthestMate()))
        {
            return Status.Failure;
        }

        input.cross = true;
        m_passInBallClear += clears ? 1 : 0;
        return BeginPass();
    }

    /// <summary>Passes straight to the team-mate who is this player of the catalogue.</summary>
    public Status PassByCharID(uint charID)
    {
        if (isPass)
        {
            return Watch(ref isPass, action is ID.DirectPass or ID.Stuck);
        }

        int place = mayPassAgain ? PlaceAmongMates(CharacterDataManager.instance.GetModelId((int)charID)) : 0;
        if (place == 0)
        {
            return Status.Failure;
        }

        input.circle = place == 1;
        input.rectangle = place == 2;
        return Try(ID.DirectPass) ? BeginPass() : GiveUp();
    }

    public Status PassRequest()
    {
        if (playedTime - passReqStartTime > passReqDuration)
        {
            m_Behaviorcontrol.PassRequest();
            (passReqStartTime, passReqDuration) = (playedTime, PassRequestSeconds);
        }

        return Status.Success;
    }

    public Status FakeLayupPass()
    {
        if (isPass)
        {
            return Watch(ref isPass, action is ID.LayupFakePass or ID.Stuck);
        }

        if (!mayPassAgain)
        {
            return Status.Failure;
        }

        PointAtRim();
        return Try(ID.LayupFakePass) ? BeginPass() : Status.Failure;
    }

    public Status JumpShotFakePass()
    {
        if (isPass)
        {
            return Watch(ref isPass, action is ID.JumpShotFakePass or ID.Stuck);
        }

        PointAtRim();
        return Try(ID.JumpShotFakePass) ? Begin(out isPass) : Status.Failure;
    }

    /// <summary>Lobs the ball to the ring, for a team-mate's dunk.</summary>
    public Status Lob()
        => isPass ? Watch(ref isPass, action is ID.AlleyoopPass or ID.Stuck)
            : mayPassAgain && Try(ID.AlleyoopPass) ? BeginPass()
            : Status.Failure;

    /// <summary>Presses the pass button in the middle of a shot, which can turn it into a pass.</summary>
    public Status PassOutOfShot()
    {
        input.OnCrossInput();
        input.OnCrossInputChanged(true);
        return Status.Success;
    }

    /// <summary>
    /// Passes when the player has to: a person calls, he has held the ball too long, ran into somebody or has used up
    /// his dribble. True while he passes.
    /// </summary>
    public bool PassProcess()
    {
        if (action == ID.Pass)
        {
            return true;
        }

        if (holdsBall && game.behaviour == GameBehaviour.ID.AttackReady
            && m_character.currentBehaviour?.charBehavID != ID.Dribble)
        {
            Try(ID.Dribble);
        }

        bool isForced = holdsTooLong || (holdsBall && action == ID.DribbleCollision);
        if (!mayPassAgain)
        {
            return false;
        }

        if (isForced)
        {
            if (m_curState == ECharacterState.E_BallClear)
            {
                PointAtFarthestMate();
            }

            m_Behaviorcontrol.Pass();
            startOwnerBallTime = now;
        }
        else if (action is not (ID.CharacterMove or ID.Keep or ID.Dribble or ID.Postup)
            || !AIControlUtil.ProcessPass(m_character, m_Behaviorcontrol))
        {
            return false;
        }

        lastPassTime = now;
        return true;
    }

    /// <summary>By how many metres the special move of the table leads away from the ring before the ball flies.</summary>
    public float VimorLeap() => BehavTreeConfig.instance.GetVimorLeap(m_character.characterid);

    /// <summary>
    /// Starts the special move that the table names for a character, as long as the match's budget lasts.
    /// </summary>
    public Status DoVimorSkill(int modelIndex)
    {
        ID move = BehavTreeConfig.instance.GetVimorByModelIndex(modelIndex);
        if (isVimor && move != ID.None)
        {
            // The ball may be gone by now, and the move is still to be counted and its button let go.
            isVimor = action == move || action == ID.Stuck;
            vimorCount += isVimor ? 0 : 1;
            bool isCharged = m_character.currentBehaviour is VimorChargeShot shot
                && shot.gaugeValue >= VimorChargeShot.BestCharge(m_character.stat.global);
            if (isCharged && input.vimor)
            {
                input.OnVimorInputChanged(false);
            }

            input.vimor = isVimor && !isCharged;
            return isVimor ? Status.Running : Status.Success;
        }

        if (!ValidateCondition() || vimorCount >= maxVimorCount || move == ID.None)
        {
            return Status.Failure;
        }

        // Some moves begin only under a held button.
        input.vimor = true;
        isVimor = input.vimor = Try(move);
        return isVimor ? Status.Running : Status.Failure;
    }

    /// <summary>
    /// Presses the special-move button when that would start a move that suits the moment, for whom the table names none.
    /// </summary>
    public Status PressVimor()
    {
        if (m_character.skill.vimor is not { } gauge
            || BehavTreeConfig.instance.GetVimorByModelIndex(m_character.characterid) != ID.None)
        {
            return Status.Failure;
        }

        if (!_pressesVimor)
        {
            ID move = gauge.current.charBehavID;

            // Who stands with the ball waits for the dribble that his move may need.
            if (!gauge.ready || game.behaviour == GameBehaviour.ID.AttackReady || vimorCount >= maxVimorCount
                || (m_character.currentBehaviour is Keep stand && !stand.TakesPressFor(move))
                || !AIControlUtil.SuitsMoment(m_character, move))
            {
                return Status.Failure;
            }

            (_vimorPressedAt, _gaugeBeforePress) = (now, gauge.gauge);
            input.vimor = true;
            input.OnVimorInputChanged(true);
            if (!holdsBall && action != move)
            {
                Try(move);
            }

            return Begin(out _pressesVimor);
        }

        if (input.vimor && now - _vimorPressedAt >= VimorPressSeconds)
        {
            input.vimor = false;
            input.OnVimorInputChanged(false);
            vimorCount += gauge.gauge < _gaugeBeforePress ? 1 : 0;
        }

        if (m_character.currentBehaviour is VimorBulldozerMoving { m_triggerStartDunk: true })
        {
            input.OnCircleInputChaged(true);
        }

        _pressesVimor = input.vimor || gauge.member.Contains(action);
        return _pressesVimor ? Status.Running : Status.Success;
    }

    /// <summary>Shoots when the player has held the ball too long. True while he shoots.</summary>
    private bool TimeOverShoot()
    {
        if (action == ID.Shoot)
        {
            return true;
        }

        if (!holdsTooLong || game.behaviour == GameBehaviour.ID.AttackReady)
        {
            return false;
        }

        m_Behaviorcontrol.Shoot();
        startOwnerBallTime = now;
        return true;
    }

    /// <summary>False when nobody of the team is farther from the ring than the player himself.</summary>
    private bool PointAtFarthestMate()
    {
        if (GetMostFarCharFromRim() is not { } mate || mate == m_character)
        {
            return false;
        }

        // The pass reads the stick when it starts, which may be before the actuator's next step.
        m_Behaviorcontrol.MoveDir(input.move = mate.position - position);
        return true;
    }

    /// <summary>Which of the player's team-mates has this model, counted from 1; 0 when none has.</summary>
    private int PlaceAmongMates(int model)
    {
        int place = 0;
        foreach (Character mate in Character.GetAllByTeam(m_character.team))
        {
            place += mate == m_character ? 0 : 1;
            if (mate != m_character && mate.modelIndex == model)
            {
                return place;
            }
        }

        return 0;
    }

    private Status BeginPass()
    {
        lastPassTime = now;
        return Begin(out isPass);
    }
}
