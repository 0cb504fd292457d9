using System.Numerics;
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using Effect = Zanra.CharacterStatuesEffect.Effect;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>The chance that a shot goes in.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>What counts as a change of a chance, in percent points.</summary>
    private const float Noticeable = 0.0001f;

    /// <summary>The chance of a shot from where the character is, in percent.</summary>
    public float GetShootPercent(ID id, float probabilitySum, float absoluteSum)
        => GetShootPercent(id, character.position, probabilitySum, absoluteSum, true, true);

    /// <summary>The chance of a shot in percent; above 100 it is certain.</summary>
    /// <param name="id">The shot.</param>
    /// <param name="ballOutPosition">Where the ball leaves the hand.</param>
    /// <param name="probabilitySum">What the action multiplies its chance by, beyond 1.</param>
    /// <param name="absoluteSum">What the action adds to its chance.</param>
    /// <param name="ignoreLog">Keep the way there out of the log.</param>
    /// <param name="applyBuff">Count what only some shots have: the rage shot and the status mode.</param>
    public float GetShootPercent(
        ID id, Vector3 ballOutPosition, float probabilitySum, float absoluteSum, bool ignoreLog, bool applyBuff)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        Explain(Effect.None, 0);
        if (GetAIRestrictionOrNicePassShootPercent(out float fixedPercent))
        {
            return fixedPercent;
        }

        Vector3 place = ballOutPosition.YZero();
        bool isThreePoint = !Stage.Current.IsInsideThreePointLine(place);
        ActionType kind = CharacterBehaviourEx.GetActionType(id);
        BeginStreaks(kind, isThreePoint);

        float rage = 0;
        float percentWithoutRage = 0;
        if (applyBuff && character.GetRageShotBuff() is { } buff)
        {
            rage = buff.GetBuffValue();
            percentWithoutRage = GetShootPercent(id, ballOutPosition, probabilitySum, absoluteSum, ignoreLog, false);
        }

        float share = BaseShare(id, kind, place, isThreePoint, probabilitySum, absoluteSum + rage, out float expose);
        float penalised = ApplyShootPenalties(share, id, place, isThreePoint, true);
        if (expose > 0)
        {
            Explain(Effect.Expose, expose * 100);
        }

        float full = ApplyNicePassPercent(ApplyShotResultRewardsPercent(penalised), true, true);
        float nice = ApplyNicePassPercent(penalised, false, true);
        if (nice > penalised)
        {
            Explain(Effect.NicePass, (nice - penalised) * 100);
        }

        if (Stage.Current.DistanceToRim(place) >= Define.SHOOT_RESTRICTED_DIST_TORIM)
        {
            full = Define.SHOOT_PERCENT_RATIO_MIN;
        }
        else if (kind == ActionType.Jumpshot)
        {
            full = CountWideopen(full, nice);
        }

        if (rage > 0 && MathF.Abs((full * 100) - percentWithoutRage) > Noticeable)
        {
            Explain(Effect.VimorRageShot, GameModeHelper.isTraining ? rage * 100 : (full * 100) - percentWithoutRage);
            SetWideopen(false);
        }

        if (!GameModeHelper.isTraining)
        {
            full = MathF.Max(Define.SHOOT_PERCENT_RATIO_MIN, full);
        }

        return applyBuff ? statuesEffect.ModifiedByStatuesEffect(full * 100, isThreePoint) : full * 100;
    }

    /// <summary>
    /// Some AI opponents may only score when the user is ahead, and some team-mates when he has set them up.
    /// </summary>
    public bool GetAIRestrictionOrNicePassShootPercent(out float percent)
    {
        percent = 0;
        if (!character.isAI)
        {
            return false;
        }

        if (HasHuman(character.opponentTeam))
        {
            percent = statuesEffect.ModifiedByStatuesEffect(0);
            List<int> scores = GameManager.Current.state.scores;
            int lead = scores[character.opponentTeam] - scores[character.team];
            return minScoreUserBeyondAI >= 0 && lead < minScoreUserBeyondAI;
        }

        bool isSetUp = goalInAfterNicePass && (Ball.Current.state.nicePass || character.state.shootmarked);
        percent = statuesEffect.ModifiedByStatuesEffect(isSetUp ? 100 : MathF.Max(0, aiGoalInProbability));
        return isSetUp || aiGoalInProbability > 0;
    }

    /// <summary>A share after the last pass, if that was a nice one.</summary>
    public float ApplyNicePassPercent(float percent, bool showLog, bool ignoreLog)
    {
        BallState ball = Ball.Current.state;
        if (ball.nicePass && Character.GetByID(ball.charID) != null)
        {
            percent = (percent * (1 + ball.nicepassPercent)) + passRow.nicepass_defShootProb;
        }

        return ball.charBehaviour == ID.KillerPass ? percent + passRow.Vivod_vimor_prob_add : percent;
    }

    /// <summary>A share after a look whether anybody stands between the shooter and the rim.</summary>
    public float ApplyWideopenPercent(float percent, bool showLog, bool ignoreLog)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        bool isWideopen = !IsAnybodyAhead(global.wideopenDistance, global.wideopenAngle);
        if (GameModeHelper.decides)
        {
            SetWideopen(isWideopen);
        }

        return isWideopen
            ? (percent * (1 + global.wideopen_per)) + global.wideopen_abs + Modify(character, Modifier.PP_NoMark)
            : percent;
    }

    /// <summary>The rating that counts where a place is.</summary>
    public float GetFieldShootPercent(Vector3 position)
        => !Stage.Current.IsInsideThreePointLine(position) ? data.threepoint
            : Stage.Current.IsInsideNearZone(position) ? data.near
            : data.middle;

    private static float Modify(Character character, Modifier id) => character.GetApplySpecificStat(id, 0);

    private static void SetWideopen(bool isWideopen)
    {
        Ball.Current.state.wideopen = isWideopen;
        Ball.Current.wideopen_shoot = isWideopen;
    }

    private static bool HasHuman(int team)
    {
        foreach (Character each in CharacterManager.Current.GetAllByTeam(team))
        {
            if (!each.isAI)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Remembers what changed the chance last, for the display over the ball.</summary>
    private void Explain(Effect effect, float percentPoints)
    {
        statuesEffect.currentEffected = effect;
        statuesEffect.effectiveProbability = percentPoints;
    }

    /// <summary>The chance as a share of 1 before anything that speaks against it.</summary>
    private float BaseShare(
        ID id, ActionType kind, Vector3 place, bool isThreePoint, float probabilitySum, float absoluteSum,
        out float expose)
    {
        (float rating, StatSetTable.Row row, Modifier factor, Modifier addend, float practice) = kind switch
        {
            ActionType.Dunk => (data.dunknLayup, dunknlayupRow, Modifier.DunknLayupPrb, Modifier.DunknLayupAbs,
                Define.SYNERGY_PRACTICE_AIM_DUNK_SCALE_FACTOR),
            ActionType.Layup => (data.dunknLayup, dunknlayupRow, Modifier.DunknLayupPrb, Modifier.DunknLayupAbs,
                Define.SYNERGY_PRACTICE_AIM_LAY_UP_SCALE_FACTOR),
            _ when isThreePoint => (data.threepoint, StatSetTable.threepoint!, Modifier.ThreepointShotPrb,
                Modifier.ThreepointShotAbs, Define.SYNERGY_PRACTICE_THREE_POINT_SHOOT_SCALE_FACTOR),
            _ when Stage.Current.IsInsideNearZone(place) => (data.near, StatSetTable.near!, Modifier.NearShotPrb,
                Modifier.NearShotAbs, Define.SYNERGY_PRACTICE_MIDDLE_SHOOT_SCALE_FACTOR),
            _ => (data.middle, StatSetTable.middle!, Modifier.MiddleShotPrb, Modifier.MiddleShotAbs,
                Define.SYNERGY_PRACTICE_MIDDLE_SHOOT_SCALE_FACTOR),
        };

        float learned = Modify(character, addend);
        if (learned != 0)
        {
            statuesEffect.currentEffected = Effect.SkillLevelUp;
        }

        SkillProbTable.Row? action = SkillProbTable.Find_ZanraMessage((int)id);
        int misses = character.helper.GetSynergyStack(
            Modifier.Synergy_PracticeAim, CharacterHelper.SynergyStack.ShootFailedCount);
        float multiplier = 1 + Modify(character, factor) + probabilitySum + (action?.penalty_per ?? 0)
            + Modify(character, Modifier.AllShootProb);
        expose = Modify(character, Modifier.ExposeAllShootAbs);
        return (Curve(row, rating) * multiplier)
            + learned
            + absoluteSum
            + (action?.penalty_abs ?? 0)
            + Modify(character, Modifier.AllShootAbs)
            + Modify(character, Modifier.Synergy_PracticeAim)
            + MathF.Max(0, practice * misses)
            + expose
            + (Style?.shoot_prob ?? 0);
    }

    /// <summary>What the style of the present special move adds.</summary>
    private VimorStyleEffect.Element? Style => character.skill.vimorStyleEffect?.GetElement(character.state.vimorStyle);

    private float CountWideopen(float full, float nice)
    {
        full = ApplyWideopenPercent(full, true, true);
        float wide = ApplyWideopenPercent(nice, false, true);
        if (GameModeHelper.isTraining)
        {
            SetWideopen(false);
        }
        else if (wide > nice)
        {
            Explain(Effect.WideOpen, (wide - nice) * 100);
        }

        return full;
    }

    private bool IsAnybodyAhead(float distance, float angle)
    {
        float yaw = VectorEx.Yaw(Stage.Current.ToRim(character.position));
        foreach (Character opponent in CharacterManager.Current.GetAllByTeam(character.opponentTeam))
        {
            if (VectorEx.PointInArc(character.position, distance, angle, yaw, opponent.position))
            {
                return true;
            }
        }

        return false;
    }
}
