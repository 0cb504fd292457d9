/*
 * Adds voice, effects and debug drawing to a shot, reading the shared ball state and the current
 * shooter. The name of the scoring skill is the only part that waits: StartSkillName works out the
 * time left until the goal and runs a routine, which StopSkillName can end early. The rest acts at
 * once and does nothing when the shooter or the data it needs is missing.
 */
using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>What is said and shown of a shot.</content>
public sealed partial class ShootBallControl
{
    /// <summary>
    /// Drawing and removing find the sectors by these names, so both must use the same ones.
    /// </summary>
    public const string MAIN_CILRCULAR_SECTOR_NAME = "mainBlockCircularSector";
    public const string SUB_CILRCULAR_SECTOR_NAME = "subBlockCircularSector";

    /// <summary>Waits for the goal to name the skill that scored.</summary>
    public Routine? skillNameCoroutine;

    // What the drawing of the block sectors reckons with; debugging tools set it.
    public float statDataBlock;
    public float blockRangeGrowth;
    public float charSetHeight;
    public float statDataJump;
    public float shooterCharSetHeight;

    /// <summary>The announcer comments on a shot as it leaves the hand.</summary>
    public void PlayMCVoice(Character? character)
    {
        if (character == null
            || CharacterAnimation.Find(character.table!.bodyShape, character.state.motionstate)
                ?.FindEvent(CharAnimEvents.ballOut) is not { } release)
        {
            return;
        }

        MCU announcer = gameManager.npcController.mcu;
        // Both flags are needed, and this call then replaces the one about the occasion.
        if (ball is { wideopen_shoot: true, nomark_shoot: true })
        {
            announcer.PlaySound(character.team == Viewer.Team ? "wideopen" : "wideopenEnemy", MCU.Voice.Type.Null);
            return;
        }

        // With 0.3 s left and a release 0.4 s into the animation the result is -0.1, a buzzer
        // beater, which goes before the three-pointer.
        MCU.Voice.Type occasion = gameManager.state.matchRemainTime - release.time <= 0 ? MCU.Voice.Type.BuzzerBeater
            : state.threePoint ? MCU.Voice.Type.ThreePoint
            : MCU.Voice.Type.TwoPoint;
        announcer.PlaySound(character.state.behaviour.ToString(), occasion);
    }

    /// <summary>Has the skill named that scores, when it does.</summary>
    public void StartSkillName()
    {
        if (!state.goalIn)
        {
            return;
        }

        // Ends a wait still running from an earlier call, so that the field refers to the one
        // routine that counts.
        StopSkillName();
        if (BallAnimation.Find(state.animation)?.FindEvent(BallAnimation.Event.GoalIn) is { } goal)
        {
            // For a shot at 20 s with the goal 1.2 s into the recording, a call at 20.5 s waits
            // 0.7 s. A goal already past gives 0.
            skillNameCoroutine = Run(SkillNameCoroutine(MathF.Max(0, state.time + goal.time - GameTime.local)));
        }
    }

    public void StopSkillName()
    {
        Routine? running = skillNameCoroutine;
        skillNameCoroutine = null;
        running?.Stop();
    }

    public IEnumerator SkillNameCoroutine(float time)
    {
        if (Shooter is not { } character)
        {
            yield break;
        }

        // The shooter may be doing something else by the time of the goal, so his state is copied
        // before the wait. The condition after it reads the ball's state as it is then.
        CharacterState snapshot = character.state.DeepClone();
        yield return Wait.Seconds(time);
        if (SkillCommonTable.IsConditionType(state.charBehaviour, SkillCommonTable.ConditionType.GoalInSuccess))
        {
            gameManager.ui.plays?.skillName?.Show(snapshot.behaviour, snapshot, character);
        }

        skillNameCoroutine = null;
    }

    /// <summary>Marks a dunker who misses.</summary>
    public void ShowUIEffect()
    {
        if (!state.goalIn && Shooter is { } shooter
            && CharacterBehaviourEx.GetActionType(shooter.state.behaviour) == CharacterState.ActionType.Dunk)
        {
            shooter.effect.Play("uiState_dunkFail");
        }
    }

    public void ShowShootPercent()
    {
        if (!ReplayManager.skipCharacterEffect)
        {
            Shooter?.effect.Play("fx_shoot_percent");
        }
    }

    public void StopNicePassEffect()
    {
        if (state.nicePass)
        {
            Shooter?.effect.Stop("uiState_nicePass");
        }
    }

    /// <summary>Shows where a defender could block, while the debug overlay is on.</summary>
    public void DrawCircularSector()
    {
        if (!DebugUI.isOn || Shooter is not { } shooter
            || ShootDataTable.Find_name(shooter.state.charanim) is not { } row)
        {
            return;
        }

        Vector3 centre = shooter.PredictPosition(shooter.state.time + row.blockJudgeTiming).YZero();
        // With a radius of 1, a block stat of 10 and a growth of 0.01, the stat adds 0.1. Heights
        // of 2 + 0.3 - 1.9 less a resistance of 0.1 leave 0.3, which adds 0.003: a reach of 1.103.
        // A growth of 0 leaves the plain radius.
        float reach = row.blockRadius + (statDataBlock * blockRangeGrowth)
            + ((charSetHeight + statDataJump - shooterCharSetHeight - row.blockRes) * blockRangeGrowth);
        DebugUI.CircularSector(MAIN_CILRCULAR_SECTOR_NAME, centre, reach, row.blockAngle, shooter.state.yaw);
        DebugUI.CircularSector(
            SUB_CILRCULAR_SECTOR_NAME, centre, row.subBlockRadius, row.subBlockAngle, shooter.state.yaw);
    }

    private static void RemoveCircularSectors()
    {
        if (DebugUI.isOn)
        {
            DebugUI.RemoveCircularSector(MAIN_CILRCULAR_SECTOR_NAME);
            DebugUI.RemoveCircularSector(SUB_CILRCULAR_SECTOR_NAME);
        }
    }
}
