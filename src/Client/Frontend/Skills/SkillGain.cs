using Zanra;
using Effect = Zanra.MentorBehaviour.ID;

/// <summary>Says out of the match's tables what a skill does better at a level than at the one that is learned.</summary>
internal static class SkillGain
{
    /// <summary>One line for each thing, with the figure of today where there is one.</summary>
    public static string Of(SkillStep next, int level) => string.Join('\n', next.Skill == SkillStep.Marking
        ? [Line("SKILLS_UP_MARKING", MarkingAt(next), MarkingAt(next with { Level = level }))]
        : LinesOf(next, next with { Level = level }));

    private static IEnumerable<string> LinesOf(SkillStep next, SkillStep now)
    {
        Dictionary<Effect, float> before = EffectsAt(now);
        foreach ((Effect effect, float value) in EffectsAt(next))
        {
            if (KeyOf(effect) is { } key)
            {
                yield return Line(key, value, before.GetValueOrDefault(effect));
            }
        }

        (float marked, float markedNow) = (MarkedAt(next), MarkedAt(now));
        if (marked < markedNow)
        {
            yield return Line("SKILLS_UP_MARKED", 1 - marked, 1 - markedNow);
        }

        if (IsDoubledAt(next) && !IsDoubledAt(now))
        {
            yield return Localization.Localize("SKILLS_UP_DOUBLE");
        }

        if (HasBetterClip(next) && !HasBetterClip(now))
        {
            yield return Localization.Localize("SKILLS_UP_MOVE");
        }
    }

    private static string? KeyOf(Effect effect) => effect switch
    {
        Effect.NicePassAbs => "SKILLS_UP_NICE_PASS",
        Effect.NicePassDuration => "SKILLS_UP_NICE_PASS_SECONDS",
        Effect.InterceptDefenceAbs => "SKILLS_UP_SAFE_PASS",
        Effect.ChipoutDistance => "SKILLS_UP_REACH",
        Effect.MoveStealAbs => "SKILLS_UP_STEAL",
        Effect.SideBlockAbs => "SKILLS_UP_BLOCK",
        Effect.BlockOwnPrb => "SKILLS_UP_KEEP_BALL",
        Effect.CrossOverCoolTime or Effect.CrossOverBackCoolTime or Effect.DriveinFakeBackCoolTime => "SKILLS_UP_READY",
        Effect.BaseballPassRange => "SKILLS_UP_RANGE",
        Effect.PP_SpeedPostup => "SKILLS_UP_POST_SPEED",
        Effect.DefenseSpeed => "SKILLS_UP_DEFENCE_SPEED",
        Effect.BoxoutSpeed => "SKILLS_UP_BOX_OUT_SPEED",
        Effect.DefenseDashRootAnimScaleAbs => "SKILLS_UP_DASH",
        Effect.TurnaroundJumpRootAnimScaleAbs => "SKILLS_UP_TURNAROUND",

        // The dash makes a defender as much broader as the stance, which one line says for both.
        Effect.BigDefenseStance => "SKILLS_UP_BREADTH",
        Effect.DunknLayupAbs => "SKILLS_UP_DUNKS",

        // Out of a layup it goes in anyway, unless it is blocked.
        Effect.DoubleclutchshotAbs => null,
        Effect.DoubleclutchJumpShotAbs => "SKILLS_UP_CLUTCH",
        >= Effect.TabdunkPrb and <= Effect.FocusThreeshotAbs => "SKILLS_UP_SCORE",
        _ => null,
    };

    private static string Line(string key, float value, float now)
        => string.Format(Localization.Localize(key), MathF.Abs(value), MathF.Abs(now));

    private static Dictionary<Effect, float> EffectsAt(SkillStep step)
    {
        Dictionary<Effect, float> effects = [];
        foreach (EffectSlots.Slot slot in EffectSlots.Of(
            step.Level == 0 ? 0 : CharacterHelper.GroupOfSkill(step.Skill, step.Level)))
        {
            // A dash is shorter than its clip was made for, so that what is added to it is a larger share.
            effects[slot.ID] = slot.Value
                / (slot.ID == Effect.DefenseDashRootAnimScaleAbs ? Define.DEFENSE_DASH_SCALE_VALUE : 1);
        }

        return effects;
    }

    /// <summary>How much of a defender's mark is left against it.</summary>
    private static float MarkedAt(SkillStep step)
        => SkillCommonTable.GetMarkRate((CharacterBehaviour.ID)step.Skill, step.Level);

    private static float MarkingAt(SkillStep step) => SkillPassiveTable.Find_id(step.Id)?.param1 ?? 0;

    private static bool IsDoubledAt(SkillStep step)
        => (CharacterBehaviour.ID)step.Skill == CharacterBehaviour.ID.PostSpinFake
            && step.Level >= Define.POST_SPIN_DOUBLE_FAKE_LEVEL;

    private static bool HasBetterClip(SkillStep step) => step.Level >= Define.SKILL_LEVEL
        && ActionClasses<CharacterBehaviour>.Find($"{(CharacterBehaviour.ID)step.Skill}") is { } type
        && ((CharacterBehaviour)Activator.CreateInstance(type)!).clips.Items.Any(clip => clip.HasLevel2);
}
