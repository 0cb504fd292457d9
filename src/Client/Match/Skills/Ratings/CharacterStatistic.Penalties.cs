using System.Numerics;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>What speaks against a shot: the way, the defenders, and fakes that nobody believes any more.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>
    /// Up to these distances in metres a shot loses nothing; beyond them so much of its chance a metre.
    /// </summary>
    private const float FreeDistance = 3.5f;

    private const float FreeThreeFromCorner = 6.7f;
    private const float FreeThreeFromArc = 7.24f;
    private const float LossPerMetre = 0.07f;
    private const float ThreeLossPerMetre = 0.02f;

    /// <summary>How much more two defenders are than one.</summary>
    private const float DoubleTeam = 1.3f;

    private readonly List<Character> tempShootMarkmans = [];

    /// <summary>A share after everything that speaks against the shot.</summary>
    public float ApplyShootPenalties(float percent, ID id, Vector3 shootPosition, bool isThreePoint, bool ignoreLog)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        Ball ball = Ball.Current;
        bool countsMarks = SkillProbTable.Find_ZanraMessage((int)id) is { markApplyRate: > 0 };
        float mark = countsMarks ? GetMarkedPercent(shootPosition, true, id, true) : 0;
        bool isMarked = mark != 0;
        if (GameModeHelper.decides)
        {
            ball.state.marked = isMarked;
            ball.nomark_shoot = !isMarked;
        }

        SetMarkStreaks(!isMarked, isMarked, isThreePoint);

        ActionType kind = CharacterBehaviourEx.GetActionType(id);
        float range = RangePenalty(kind, shootPosition, isThreePoint);
        bool isFake = kind == ActionType.Jumpshot && ball.countingMachine.count != 0;
        float fake = isFake ? 1 + ball.countingMachine.fakePenalty : 1;

        int marked =
            character.helper.GetSynergyStack(Modifier.Synergy_OverCome, CharacterHelper.SynergyStack.ShootMarkedCount);
        if (marked != 0)
        {
            mark += MathF.Max(0, marked * Modify(character, Modifier.Synergy_OverCome));
        }

        if (mark != 0 && ball.marker is { IsDestroyed: false } marker)
        {
            int beaten =
                marker.helper.GetSynergyStack(Modifier.Synergy_Obsess, CharacterHelper.SynergyStack.MarkFailedCount);
            mark += beaten == 0 ? 0 : MathF.Min(0, beaten * Modify(marker, Modifier.Synergy_Obsess));
        }

        return fake * (1 + range) * percent * (1 + mark + Modify(character, Modifier.PP_IgnoreMark));
    }

    /// <summary>How much the defenders around the shooter weigh; below 0 they hinder him.</summary>
    public float GetMarkedPercent(Vector3 position, bool isShoot, ID id, bool ignoreLog)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        if (SkillProbTable.Find_ZanraMessage((int)id) is not { } action)
        {
            TypeDebug.err(TypeDebug.LogType.Exception, "markTable dosen't have this column (", id, ")");
            return 0;
        }

        if (!action.affectMark)
        {
            return 0;
        }

        CharacterManager.Current.GetShootMarkmans(character, tempShootMarkmans);
        Character? marker = null;
        float weight = 0;
        foreach (Character markman in tempShootMarkmans)
        {
            float passive = MathF.Min(0, MarkPassive(markman)?.param1 ?? 0);
            float value = (passive + Modify(markman, Modifier.MarkPrb)) * action.markApplyRate;
            if (MathF.Abs(value) >= MathF.Abs(weight))
            {
                marker = markman;
                weight = value;
            }
        }

        Ball ball = Ball.Current;
        ball.marker = marker;
        if (GameModeHelper.decides && weight != 0 && MarkPassive(marker!) is { } skill)
        {
            ball.passiveSkillId = (uint)skill.id;
        }

        weight *= tempShootMarkmans.Count > 1 ? DoubleTeam : 1;
        if (character.GetZanraBehaviour(id) is { } shot)
        {
            weight *= SkillCommonTable.GetMarkRate(id, (int)shot.level);
        }

        weight += Style?.shoot_mark_applyrate ?? 0;
        float resist = Modify(character, Modifier.MiddleShotMarkResist)
            + Modify(character, Modifier.ThreeShotMarkResist);
        if (marker is not null)
        {
            resist += Modify(marker, Modifier.MiddleMarkBonus) + Modify(marker, Modifier.ThreeMarkBonus);
        }

        return weight * (1 + resist);
    }

    private static SkillPassiveTable.Row? MarkPassive(Character markman)
        => markman.stat.statuesEffect.GetPassiveBehaviour(PassiveBehaviour.ID.Mark)?.data;

    /// <summary>What the way to the rim takes from a shot, as a share of its chance.</summary>
    private float RangePenalty(ActionType kind, Vector3 place, bool isThreePoint)
    {
        Stage stage = Stage.Current;
        if (kind is ActionType.Dunk or ActionType.Layup || stage.IsInsideNearZone(place))
        {
            return 0;
        }

        float distance = Vector3.Distance(place, stage.rim.Position.YZero());
        if (isThreePoint)
        {
            float free = place.Z >= stage.GetThreepointRectMinZ() ? FreeThreeFromCorner : FreeThreeFromArc;
            float beyond = MathF.Max(0, distance + Modify(character, Modifier.PP_RangePenalty_3pt) - free);
            return -ThreeLossPerMetre * beyond * (1 - Modify(character, Modifier.ThreeShotReduceRangePenalty));
        }

        float far = MathF.Max(0, distance + Modify(character, Modifier.PP_RangePenalty) - FreeDistance);
        return -LossPerMetre * far * (1 - Modify(character, Modifier.MiddleShotReduceRangePenalty));
    }
}
