using System.Collections;
using System.Numerics;
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>A blocker who waits before the dribbler and jumps when the shot comes, and a fake.</content>
public sealed partial class BehaviourController
{
    /// <summary>A blocker who is as near to his place as that stays.</summary>
    private const float AUTO_BLOCK_OFFSET = 0.3f;

    private const string BlockClip = "block_forward";

    /// <summary>Who blocks whatever comes, or did last.</summary>
    private Character? _blocker { get => field.OrNull(); set; }

    /// <summary>Has the chosen player block whatever comes, or ends that.</summary>
    public void BlockAutomatically()
    {
        if (blockAutomaticallyCoroutine is { IsRunning: true })
        {
            blockAutomaticallyCoroutine.Stop();
            if (_blocker is { isAI: true } sent)
            {
                // He goes where he wants again.
                SetActiveAIComponent(sent, Thinks(sent));
            }
        }
        else if (Chosen is { } character && NumberIn(autoBlockDistance) is not null
            && NumberIn(autoBlockSeconds) is not null)
        {
            _blocker = character;
            message.Text = character.isAI ? "" : Localization.Localize("DEV_BLOCKS_ON_FOOT");
            blockAutomaticallyCoroutine = Run(BlockAutomatically(character));
        }
    }

    /// <summary>Has the chosen player press for a shot, and think better of it.</summary>
    public void FakeShot()
    {
        if (Chosen is { } character)
        {
            fakeShotCoroutine?.Stop();
            fakeShotCoroutine = Run(FakeShot(character, fakeShotDelay));
        }
    }

    private static IEnumerator FakeShot(Character character, float seconds)
    {
        character.input.circle = true;
        yield return Wait.Seconds(seconds);
        if (character != null)
        {
            character.input.circle = false;
            character.input.OnShootCancelInput();
        }
    }

    /// <summary>Metres from the shooter within which a block reaches.</summary>
    private static float ReachOf(Character blocker, Character shooter, ShootDataTable.Row shot)
    {
        float bonus = blocker.GetApplySpecificStat(MentorBehaviour.ID.BlockRangeBonus, 0);
        float growth = StatSetTable.block?.block_rangeGrowth ?? 0;
        float reach = shot.blockRadius + bonus + (blocker.stat.data.block * growth);
        float lead = (blocker.charSet?.height ?? 0) - (shooter.charSet?.height ?? 0) + blocker.stat.data.jump
            - shot.blockRes;
        return reach + (CharacterBehaviourEx.IsAction(shooter.state, ActionType.Dunk) ? bonus : lead * growth);
    }

    private IEnumerator BlockAutomatically(Character blocker)
    {
        double ordered = Time.Played;
        while (blocker != null)
        {
            if (Ball.Instance?.owner is { } holder && PlaceAgainst(blocker, holder) is { } place
                && NumberIn(autoBlockSeconds) is { } pause && Time.Played > ordered + pause)
            {
                ordered = Time.Played;
                if (blocker.isAI)
                {
                    Order(blocker, place);
                }
            }

            yield return null;
        }
    }

    /// <summary>Where the blocker should go now, if anywhere. When it is time to jump he does so.</summary>
    private Vector3? PlaceAgainst(Character blocker, Character holder)
    {
        if (holder.team == blocker.team)
        {
            if (holder == blocker)
            {
                blocker.skill.ProcessZanraTransition(ID.Pass);
            }

            return null;
        }

        Vector3 spot = holder.position.YZero();
        if (CharacterBehaviourEx.IsAction(holder.state, ActionType.Dribble))
        {
            Vector3 place = spot + (VectorEx.Normalize(Stage.Current.ToRim(spot)) * (NumberIn(autoBlockDistance) ?? 0));
            return Vector3.Distance(place, spot) > AUTO_BLOCK_OFFSET ? place : null;
        }

        if (!CharacterBehaviourEx.IsShootAction(holder.state.behaviour)
            || CharacterBehaviourEx.IsAction(blocker.state, ActionType.Block)
            || ShootDataTable.Find_name(holder.state.charanim) is not { } shot
            || holder.AnimEvent(holder.state.charanim, CharAnimEvents.ballOut) is null
            || blocker.AnimEvent(BlockClip, CharAnimEvents.ballIn) is not { } reach)
        {
            return null;
        }

        if (GameTime.local >= holder.state.time + shot.block_enableStart - reach.time)
        {
            blocker.skill.ProcessZanraTransition(ID.ShotBlock, isConfirmed: true);
            return null;
        }

        return Vector3.Distance(blocker.position.YZero(), spot) < ReachOf(blocker, holder, shot) ? spot : null;
    }
}
