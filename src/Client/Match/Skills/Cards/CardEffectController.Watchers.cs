using System.Collections;
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>The cards whose condition no event tells of, and which look at the match in every frame.</content>
public sealed partial class CardEffectController
{
    /// <summary>Metres within which a fake is meant for a defender.</summary>
    private const float FakeReach = 2;

    /// <summary>Seconds on the shot clock below which it is low.</summary>
    private const float LowShotClock = 5;

    /// <summary>A block can be answered for as long as this clip lasts.</summary>
    private const string SecondTryClip = "tenacity";

    public void OnShootCancelled(BallState ballState)
    {
        if (ballState.charID == character.charID)
        {
            Watch(CardCondition.FakeBitten, WatchFake);
        }
        else if (Character.GetByID(ballState.charID) is { } shooter && shooter.team != character.team
            && IsNear(shooter))
        {
            Watch(CardCondition.FakeResisted, seconds => WatchFakeResistance(seconds, shooter));
        }
    }

    private static bool IsBlocking(Character player)
        => player.currentBehaviour is { } action && CharacterBehaviourEx.IsAction(action.charBehavID, ActionType.Block);

    private bool IsNear(Character other) => VectorEx.DistanceYZero(character.position, other.position) < FakeReach;

    /// <summary>Gives every card of a condition a new watcher, for as many seconds as the card says.</summary>
    private void Watch(int key, Func<float, IEnumerator> watcher)
    {
        foreach (CardEffectItem item in Items(key))
        {
            item.watcher?.Stop();
            item.watcher = Run(watcher(item.conditionValue1));
        }
    }

    private void ForgetWatchers(int key)
    {
        foreach (CardEffectItem item in Items(key))
        {
            item.watcher = null;
        }
    }

    /// <summary>Hiding the character ends his routines; whichever still runs is not started a second time.</summary>
    private void StartLastingWatchers()
    {
        foreach (CardEffectItem item in Items(CardCondition.InsideArc).Concat(Items(CardCondition.ShotClockLow)))
        {
            if (item.watcher is not { IsRunning: true } && Object.ActiveInScene)
            {
                item.watcher = Run(item.conditionType1 == CardCondition.InsideArc
                    ? WatchChanges(CardCondition.InsideArc, IsInsideArc, IsInsideArc())
                    : WatchChanges(CardCondition.ShotClockLow, IsShotClockLow, false));
            }
        }

        bool IsInsideArc() => Stage.Instance?.ZInsideThreePointLine(character, character.position) == true;

        static bool IsShotClockLow() => GameManager.Instance != null && GameTime.attackRemain < LowShotClock;
    }

    private IEnumerator WatchChanges(int key, Func<bool> condition, bool wasMet)
    {
        while (true)
        {
            yield return null;
            if (condition() != wasMet)
            {
                wasMet = !wasMet;
                SetCardEffect(key, wasMet, null);
            }
        }
    }

    private IEnumerator WatchFake(float seconds)
    {
        List<Character> opponents = Character.GetAllByTeam(character.opponentTeam);
        Predicate<Character> bites = opponent => IsBlocking(opponent) && IsNear(opponent);
        for (double end = Time.Played + seconds; Time.Played < end;)
        {
            if (opponents.Exists(bites))
            {
                SetCardEffect(CardCondition.FakeBitten, true, null);
                break;
            }

            yield return null;
        }

        ForgetWatchers(CardCondition.FakeBitten);
    }

    private IEnumerator WatchFakeResistance(float seconds, Character shooter)
    {
        for (double end = Time.Played + seconds; Time.Played <= end;)
        {
            if (IsBlocking(character) && IsNear(shooter))
            {
                ForgetWatchers(CardCondition.FakeResisted);
                yield break;
            }

            yield return null;
        }

        foreach (CardEffectItem item in Items(CardCondition.FakeResisted))
        {
            item.watcher = null;
            SetCardEffect(CardCondition.FakeResisted, 1, null, false);
        }
    }

    /// <summary>
    /// Takes a dunk back that is about to be blocked, and tries again when the blocker's hand has passed.
    /// </summary>
    private IEnumerator WatchBlockedDunk(float seconds)
    {
        List<Character> defenders = Character.GetAllByDefenceTeam();
        Predicate<Character> isAnswered = defender
            => CharacterBehaviourEx.IsAction(defender.state, ActionType.Block) && defender.state.success
                && RandomEx.Percent(
                    100 * character.GetApplySpecificStat(MentorBehaviour.ID.CenterTenacityActiveRate, 0));
        for (double end = Time.Played + seconds; Time.Played < end;)
        {
            if (defenders.Find(isAnswered) is { } blocker)
            {
                Messenger.Send(Message.Channel.BALL_SERVER, new ShootCancelReq { charID = character.charID });
                yield return Wait.Seconds(
                    blocker.state.time + (blocker.CurAnimEvent(CharAnimEvents.ballIn)?.time ?? 0) - GameTime.local);
                character.skill.ProcessZanraTransition(ID.CenterTenacity, false);
                yield break;
            }

            yield return null;
        }
    }
}
