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
        Outlook shot = Foresee(id, ballOutPosition, probabilitySum, absoluteSum, applyBuff);
        Note(shot);
        return shot.Percent;
    }

    /// <summary>The chance in percent of a jump shot that somebody only thinks of.</summary>
    public float ForeseeShootPercent() => Foresee(ID.Shoot, character.position, 0, 0, applyBuff: true).Percent;

    /// <summary>A computer's player who is not to score at present must not have a sure goal either.</summary>
    public bool isHeldBack => GetAIRestrictionOrNicePassShootPercent(out float forced) && forced < 1;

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
        if (!ball.HelpsShot(character.currentBehaviour?.shotBegan ?? GameTime.local) || Character.GetByID(ball.charID) == null)
        {
            return percent;
        }

        percent = (percent * (1 + ball.nicepassPercent)) + passRow.nicepass_defShootProb;
        return ball.charBehaviour == ID.KillerPass ? percent + passRow.Vivod_vimor_prob_add : percent;
    }

    /// <summary>A share after a look whether anybody stands between the shooter and the rim.</summary>
    public float ApplyWideopenPercent(float percent, bool showLog, bool ignoreLog)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        bool isWideopen = IsWideopen();
        SetWideopen(isWideopen);
        return isWideopen ? Widen(percent) : percent;
    }

    /// <summary>The rating that counts where a place is.</summary>
    public float GetFieldShootPercent(Vector3 position)
        => !Stage.Current.IsInsideThreePointLine(position) ? data.threepoint
            : Stage.Current.IsInsideNearZone(position) ? data.near
            : data.middle;

    private static float Modify(Character character, Modifier id) => character.GetApplySpecificStat(id, 0);

    private static void SetWideopen(bool isWideopen)
    {
        if (GameModeHelper.decides)
        {
            Ball.Current.state.wideopen = isWideopen;
            Ball.Current.wideopen_shoot = isWideopen;
        }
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

    /// <summary>
    /// Works a shot's chance out, and what is to be noted of the shot if it is really taken. Whoever only thinks of it
    /// must leave the notes alone: they are of the shot under way, whose end they decide on.
    /// </summary>
    private Outlook Foresee(
        ID id, Vector3 ballOutPosition, float probabilitySum, float absoluteSum, bool applyBuff)
    {
        if (GetAIRestrictionOrNicePassShootPercent(out float fixedPercent))
        {
            return new Outlook { Percent = fixedPercent, IsFixed = true };
        }

        Vector3 place = ballOutPosition.YZero();
        ActionType kind = CharacterBehaviourEx.GetActionType(id);
        Outlook shot = new()
        {
            Kind = kind,
            IsThreePoint = !Stage.Current.IsInsideThreePointLine(place),
            IsFaked = PaysForFake(kind),
        };
        float rage = 0;
        float percentWithoutRage = 0;
        if (applyBuff && character.GetRageShotBuff() is { } buff)
        {
            rage = buff.GetBuffValue();
            percentWithoutRage = Foresee(id, ballOutPosition, probabilitySum, absoluteSum, false).Percent;
        }

        float share = BaseShare(id, place, probabilitySum, absoluteSum + rage, ref shot, out float expose);
        float penalised = Penalise(share, id, place, shot.IsThreePoint, out shot.Mark);
        if (expose > 0)
        {
            shot.Explain(Effect.Expose, expose * 100);
        }

        bool isMarked = shot.Mark.Weight != 0;
        bool countsThrees = shot.IsThreePoint && shot.Kind is not (ActionType.Dunk or ActionType.Layup);
        float rewarded = Reward(penalised, StreakOf(shot.Kind, isMarked, shot.IsThreePoint), countsThrees);
        float full = ApplyNicePassPercent(rewarded, true, true);
        float nice = ApplyNicePassPercent(penalised, false, true);
        if (nice > penalised)
        {
            shot.Explain(Effect.NicePass, (nice - penalised) * 100);
        }

        if (Stage.Current.DistanceToRim(place) >= Define.SHOOT_RESTRICTED_DIST_TORIM)
        {
            full = Define.SHOOT_PERCENT_RATIO_MIN;
        }
        else if (shot.Kind == ActionType.Jumpshot)
        {
            full = CountWideopen(full, nice, ref shot);
        }

        if (rage > 0 && MathF.Abs((full * 100) - percentWithoutRage) > Noticeable)
        {
            shot.Explain(
                Effect.VimorRageShot, GameModeHelper.isTraining ? rage * 100 : (full * 100) - percentWithoutRage);
            shot.IsWideopen = false;
        }

        if (!GameModeHelper.isTraining)
        {
            full = MathF.Max(Define.SHOOT_PERCENT_RATIO_MIN, full);
        }

        shot.Percent = applyBuff ? statuesEffect.ModifiedByStatuesEffect(full * 100, shot.IsThreePoint) : full * 100;
        return shot;
    }

    /// <summary>
    /// Keeps what is known of the shot under way: for the ball, for the streaks, and for the display over the ball.
    /// </summary>
    private void Note(in Outlook shot)
    {
        (statuesEffect.currentEffected, statuesEffect.effectiveProbability) = (shot.Effect, shot.EffectPoints);
        statuesEffect.paysForFake = shot.IsFaked && shot.Effect == Effect.None;
        if (shot.IsFixed)
        {
            return;
        }

        BeginStreaks(shot.Kind, shot.Mark.Weight != 0, shot.IsThreePoint);
        NoteMark(shot.Mark);
        SetWideopen(shot.IsWideopen == true);
    }

    /// <summary>The chance as a share of 1 before anything that speaks against it.</summary>
    private float BaseShare(
        ID id, Vector3 place, float probabilitySum, float absoluteSum, ref Outlook shot, out float expose)
    {
        (float rating, StatSetTable.Row row, Modifier factor, Modifier addend, float practice) = shot.Kind switch
        {
            ActionType.Dunk => (data.dunknLayup, dunknlayupRow, Modifier.DunknLayupPrb, Modifier.DunknLayupAbs,
                Define.SYNERGY_PRACTICE_AIM_DUNK_SCALE_FACTOR),
            ActionType.Layup => (data.dunknLayup, dunknlayupRow, Modifier.DunknLayupPrb, Modifier.DunknLayupAbs,
                Define.SYNERGY_PRACTICE_AIM_LAY_UP_SCALE_FACTOR),
            _ when shot.IsThreePoint => (data.threepoint, StatSetTable.threepoint!, Modifier.ThreepointShotPrb,
                Modifier.ThreepointShotAbs, Define.SYNERGY_PRACTICE_THREE_POINT_SHOOT_SCALE_FACTOR),
            _ when Stage.Current.IsInsideNearZone(place) => (data.near, StatSetTable.near!, Modifier.NearShotPrb,
                Modifier.NearShotAbs, Define.SYNERGY_PRACTICE_MIDDLE_SHOOT_SCALE_FACTOR),
            _ => (data.middle, StatSetTable.middle!, Modifier.MiddleShotPrb, Modifier.MiddleShotAbs,
                Define.SYNERGY_PRACTICE_MIDDLE_SHOOT_SCALE_FACTOR),
        };

        float learned = Modify(character, addend);
        if (learned != 0)
        {
            shot.Explain(Effect.SkillLevelUp, 0);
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

    private float CountWideopen(float full, float nice, ref Outlook shot)
    {
        shot.IsWideopen = IsWideopen();
        if (shot.IsWideopen == false)
        {
            return full;
        }

        float wide = Widen(nice);
        if (GameModeHelper.isTraining)
        {
            shot.IsWideopen = false;
        }
        else if (wide > nice)
        {
            shot.Explain(Effect.WideOpen, (wide - nice) * 100);
        }

        return Widen(full);
    }

    private float Widen(float share)
        => (share * (1 + global.wideopen_per)) + global.wideopen_abs + Modify(character, Modifier.PP_NoMark);

    /// <summary>Nobody stands between the shooter and the rim.</summary>
    /// <param name="seconds">So many seconds from now, by how the others run.</param>
    internal bool IsWideopen(float seconds = 0)
    {
        float yaw = VectorEx.Yaw(Stage.Current.ToRim(character.position));
        foreach (Character opponent in CharacterManager.Current.GetAllByTeam(character.opponentTeam))
        {
            Vector3 place = opponent.position + (opponent.positioner.realVelocity * seconds);
            if (VectorEx.PointInArc(character.position, global.wideopenDistance, global.wideopenAngle, yaw, place))
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>A shot's chance in percent, and what was found out about the shot on the way there.</summary>
    private struct Outlook
    {
        public float Percent;

        /// <summary>The chance is given, whatever the shot is.</summary>
        public bool IsFixed;
        public ActionType Kind;
        public bool IsThreePoint;

        /// <summary>The shooter's fakes have cost him some of it.</summary>
        public bool IsFaked;
        public Mark Mark;

        /// <summary>None where nobody asks.</summary>
        public bool? IsWideopen;

        /// <summary>What changed the chance last, and by how many percent points.</summary>
        public Effect Effect;
        public float EffectPoints;

        public void Explain(Effect effect, float percentPoints) => (Effect, EffectPoints) = (effect, percentPoints);
    }
}
