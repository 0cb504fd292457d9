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
        float left = Penalise(percent, id, shootPosition, isThreePoint, out Mark mark);
        NoteMark(mark);
        SetMarkStreaks(mark.Weight != 0, isThreePoint);
        return left;
    }

    /// <summary>How much the defenders around the shooter weigh; below 0 they hinder him.</summary>
    public float GetMarkedPercent(Vector3 position, bool isShoot, ID id, bool ignoreLog)
    {
        using IgnorePercentLog scope = new(ignoreLog);
        Mark mark = FindMark(id);
        NoteMark(mark);
        return mark.Weight;
    }

    private float Penalise(float share, ID id, Vector3 place, bool isThreePoint, out Mark found)
    {
        Ball ball = Ball.Current;
        found = SkillProbTable.Find_ZanraMessage((int)id) is { markApplyRate: > 0 } ? FindMark(id) : default;
        ActionType kind = CharacterBehaviourEx.GetActionType(id);
        float range = RangePenalty(kind, place, isThreePoint);
        float fake = PaysForFake(kind) ? 1 + ball.countingMachine.fakePenalty : 1;

        float mark = found.Weight;
        int marked =
            character.helper.GetSynergyStack(Modifier.Synergy_OverCome, CharacterHelper.SynergyStack.ShootMarkedCount);
        if (marked != 0)
        {
            mark += MathF.Max(0, marked * Modify(character, Modifier.Synergy_OverCome));
        }

        if (mark != 0 && found.Marker is { } marker)
        {
            int beaten =
                marker.helper.GetSynergyStack(Modifier.Synergy_Obsess, CharacterHelper.SynergyStack.MarkFailedCount);
            mark += beaten == 0 ? 0 : MathF.Min(0, beaten * Modify(marker, Modifier.Synergy_Obsess));
        }

        return fake * (1 + range) * share * (1 + mark + Modify(character, Modifier.PP_IgnoreMark));
    }

    private static bool PaysForFake(ActionType kind)
        => kind == ActionType.Jumpshot && Ball.Current.countingMachine.count != 0;

    private Mark FindMark(ID id)
    {
        if (SkillProbTable.Find_ZanraMessage((int)id) is not { } action)
        {
            TypeDebug.err(TypeDebug.LogType.Exception, "markTable dosen't have this column (", id, ")");
            return default;
        }

        if (!action.affectMark)
        {
            return default;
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

        bool isHindered = weight != 0;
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

        return new Mark(weight * (1 + resist), marker, isHindered);
    }

    /// <summary>Tells the ball who marks the shot under way.</summary>
    private static void NoteMark(Mark mark)
    {
        Ball ball = Ball.Current;
        ball.marker = mark.Marker;
        if (!GameModeHelper.decides)
        {
            return;
        }

        ball.state.marked = mark.Weight != 0;
        ball.nomark_shoot = mark.Weight == 0;
        if (mark is { IsHindered: true, Marker: { } marker } && MarkPassive(marker) is { } skill)
        {
            ball.passiveSkillId = (uint)skill.id;
        }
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

    /// <summary>What the defenders around a shooter are worth.</summary>
    /// <param name="Weight">Below 0 they hinder him.</param>
    /// <param name="Marker">The one who counts most.</param>
    /// <param name="IsHindered">He counts by himself, not only by the shooter's style.</param>
    private readonly record struct Mark(float Weight, Character? Marker, bool IsHindered);
}
