namespace Config;

/// <summary>Something that must hold for a coach to help.</summary>
public sealed record CoachConditionState(CoachCondition condition, int value) : Fields<CoachConditionState>;
