/*
 * Turns changes of the character, the ball and the game into buffs that begin or end, but only
 * where GameModeHelper.decides holds, since the trigger lists are filled only there. Listen in
 * Initialize hooks up the handlers for state changes and ankle breaks, and OnFrame adds what must
 * be checked continually: distances and the drive stack. Rows with a delay go through
 * Activate(index, delay), which finds the receiver from the row; the others name the receiver and
 * begin at once.
 */
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>What happens in a match, and the buffs that it begins and ends.</content>
public sealed partial class Buff
{
    /// <summary>
    /// Somebody in this match has had his first frame, in which a stack's cooldown starts in its place.
    /// </summary>
    public static bool bCooldownInitialized;

    public void OnCharacterStateChanged(CharacterState state)
    {
        if (!GameModeHelper.decides)
        {
            return;
        }

        // Old buffs end before new ones begin, or a buff given at once further down could be taken
        // off again by the same change.
        StopAll(resetCharStateChangesList);
        // ActivateByAction stands first because it must run for the moving screen too; only what
        // follows is kept to that action's Start mode.
        if (!ActivateByAction(state.behaviour)
            || (state.behaviour == ID.VimorMovingScreen && state.actionmode != CharacterState.ActionMode.Start))
        {
            return;
        }

        if (state is { behaviour: ID.VimorPowerCharge, success: true }
            && triggerDictionary.TryGetValue(BuffTrigger.BTRIGGER_MANUAL, out List<Trigger>? manual))
        {
            foreach (Trigger trigger in manual.Where(each => each.characterBehaviourID == ID.VimorPowerCharge))
            {
                // Goes to the owner without delay, whatever target the row names.
                Activate(Owner, trigger.index);
            }
        }

        ActivateByCustomTrigger(BuffTrigger.BTRIGGER_CHAR_BHVR_DIST);
    }

    public void OnBallStateChanged(BallState ballState)
    {
        if (!GameModeHelper.decides)
        {
            return;
        }

        StopAll(resetBallStateChangesList);
        // The list is looked up by state because a row may name several; such a row is filed under
        // each of them.
        if (!ballBehavDic.TryGetValue(ballState.behaviour, out List<Trigger>? triggers)
            || Ball.Instance is not { } ball)
        {
            return;
        }

        foreach (Trigger trigger in triggers)
        {
            if (trigger.characterBehaviourID != Owner.state.behaviour)
            {
                continue;
            }

            if (!trigger.AcceptsCauseOf(ball.state))
            {
                // A row with another cause ends the whole search: rows before it have been asked
                // for, rows after it are not tried.
                return;
            }

            Activate(trigger.index, trigger.row.delay);
        }
    }

    public void OnGameStateChanged(GameState gameState)
    {
        if (GameModeHelper.decides && resetGameStateChangesDic.TryGetValue(gameState.behaviour, out List<int>? ended))
        {
            StopAll(ended);
        }
    }

    /// <summary>
    /// An action that was asked for is granted: its buffs begin at once, whatever else their rows wait for.
    /// </summary>
    public void OnPendingBehaviourPacketReceived(PendingActionPacket packet)
    {
        if (!GameModeHelper.decides || Character.GetByID(packet.senderCharID) is not { } sender)
        {
            return;
        }

        foreach (BuffTable.Row row in BuffTable.FindAll_charBehaviour(packet.behaviour.ToString()))
        {
            // Applied directly to the sender, so the cooldown check in Activate and the row's
            // target and delay play no part.
            sender.ApplyBuff((CharacterBuff.ID)row.index);
        }
    }

    /// <summary>A driver with the skill for it gets faster by leaving a defender behind.</summary>
    public void OnAnkleBreak(AnkleBreaker.Type type, Character victim)
    {
        // A buffIndex below 1 means that the skill brings no buff.
        if (type != AnkleBreaker.Type.Startled
            && Owner.skill.GetZanraBehaviour<ExDrivein>() is { buffIndex: >= 1 } skill)
        {
            Activate(Owner, skill.buffIndex);
        }
    }

    /// <summary>Gives those who are near enough the buffs of one of the two kinds that measure a distance.</summary>
    public void ActivateByCustomTrigger(BuffTrigger kind)
    {
        if (!GameModeHelper.decides
            || kind is not (BuffTrigger.BTRIGGER_DISTANCE or BuffTrigger.BTRIGGER_CHAR_BHVR_DIST)
            || !triggerDictionary.TryGetValue(kind, out List<Trigger>? triggers))
        {
            return;
        }

        foreach (Trigger trigger in triggers)
        {
            if (!IsDue(trigger))
            {
                continue;
            }

            // Receiver can return only one character and would give the invoker for the opposing
            // team, so that target is spread over the opponents below.
            if (trigger.target != BuffTarget.BTARGET_OPPOSING_TEAM)
            {
                ActivateIfNear(Receiver(trigger.target), trigger);
                continue;
            }

            foreach (Character opponent in Character.GetAllByTeam(Owner.opponentTeam))
            {
                ActivateIfNear(opponent, trigger);
            }
        }
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        // Until the skills are set up and the game has a state, nothing is measured and
        // bCooldownInitialized stays as it is.
        if (!GameModeHelper.decides || character is not { skill.isSettingDone: true }
            || GameManager.Instance?.state.behaviour is null or GameBehaviour.ID.None)
        {
            return;
        }

        foreach (Trigger trigger in equippedSkillTrigger)
        {
            RefillDriveinStack(trigger);
        }

        // Set after the loop: set inside it, the second trigger would miss the start of its
        // cooldown in the first frame.
        bCooldownInitialized = true;
        ActivateByCustomTrigger(BuffTrigger.BTRIGGER_DISTANCE);
    }

    private void StopAll(List<int> buffs)
    {
        // Stop takes a buff off this character only; what he gave to others runs on.
        foreach (int index in buffs)
        {
            Stop(index);
        }
    }

    /// <summary>
    /// False when a row wants the ball to have come another way: then this change begins nothing more.
    /// </summary>
    private bool ActivateByAction(ID action)
    {
        if (!charBehavDic.TryGetValue(action, out List<Trigger>? triggers) || Ball.Instance is not { } ball)
        {
            // Without rows or a ball nothing objects, so the caller goes on to its other triggers.
            return true;
        }

        foreach (Trigger trigger in triggers)
        {
            // NONE is compared like any other state here, whereas IsDue takes it to mean any
            // state.
            if (trigger.ballBehaviourID != ball.state.behaviour)
            {
                continue;
            }

            if (!trigger.AcceptsCauseOf(ball.state))
            {
                return false;
            }

            Activate(trigger.index, trigger.row.delay);
        }

        return true;
    }

    /// <summary>
    /// NONE and None leave a condition open, but a ball must exist in any case.
    /// </summary>
    private bool IsDue(Trigger trigger)
        => (trigger.characterBehaviourID == ID.None
            || trigger.characterBehaviourID == Owner.currentBehaviour?.charBehavID)
            && Ball.Instance is { state: { } ball }
            && (trigger.ballBehaviourID == BallBehaviour.ID.NONE || trigger.ballBehaviourID == ball.behaviour)
            && trigger.AcceptsCauseOf(ball);

    private void ActivateIfNear(Character? candidate, Trigger trigger)
    {
        // The limit itself is too far: with 3, a distance of 2.9 counts and 3 does not. A row
        // without values gives nothing, and an invoker who is his own receiver is at distance 0,
        // within any positive limit.
        if (candidate != null && trigger.values is [float limit, ..]
            && VectorEx.DistanceYZero(Owner.position, candidate.position) < limit
            && (trigger.requirements == ID.None || candidate.skill.GetZanraBehaviour(trigger.requirements) != null))
        {
            Activate(candidate, trigger.index);
        }
    }

    /// <summary>
    /// Adds one step to the stack that pays for drives during their cooldown, each time its own has run out.
    /// </summary>
    private void RefillDriveinStack(Trigger trigger)
    {
        // In training AddTrigger also accepts rows whose action the owner lacks, so it is checked
        // again here in each frame.
        if (GameModeHelper.isTraining && Owner.GetZanraBehaviour(trigger.characterBehaviourID) == null)
        {
            return;
        }

        int cooldown = trigger.row.coolDownTimeID;
        if (cooldown != 0)
        {
            cooldown = GameModeHelper.isTraining ? Define.TRAINING_FAST_COOLDOWNID : cooldown;
            if (!bCooldownInitialized)
            {
                // The first frame only starts the wait; the first step comes when it has run out.
                Cooldowns?.Activate(cooldown);
                return;
            }

            if (Cooldowns?.IsWaitingCooldownByIndex(cooldown) == true)
            {
                return;
            }
        }

        // Other buffs of equipped skills are in the same list and are left alone here.
        if (AdditiveEffectCommonTable.Find_effect_id(trigger.row.additiveEffectID)
            is not { effect_1: (int)Modifier.DriveinStack } effect)
        {
            return;
        }

        CharacterHelper helper = Owner.helper;
        float stack = helper.GetApplyBehavValue(Modifier.DriveinStack, 0);
        float most = helper.GetApplyBehavValue(Modifier.DriveinMaxStack, 0);
        if (stack == most)
        {
            return;
        }

        // With a maximum of 3 and a step of 2, a stack of 2 becomes 3, not 4; a stack of 5 is cut
        // down to 3.
        float refilled = stack < most ? MathF.Min(most, stack + effect.e_value_1) : most;
        helper.SetManagedMentorBehaviourValue(Modifier.DriveinStack, refilled);
        // The wait starts again while there is room: from 1 to 2 of 3 it does, from 2 to 3 it does
        // not. Cutting down a stack that was too high starts it as well.
        if (refilled != most || stack > most)
        {
            Cooldowns?.Activate(cooldown);
        }
    }
}
