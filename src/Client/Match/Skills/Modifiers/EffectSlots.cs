using Row = AdditiveEffectCommonTable.Row;

namespace Zanra;

/// <summary>The up to four modifiers of one group of the table, in order.</summary>
internal static class EffectSlots
{
    public static ReadOnlySpan<Slot> Of(int effectGroup)
        => effectGroup != 0 && AdditiveEffectCommonTable.Find_effect_id(effectGroup) is { } row ? Of(row) : [];

    private static Slot[] Of(Row row) =>
    [
        new((MentorBehaviour.ID)row.effect_1, row.e_value_1, row.e_procent_1, row.e_duration_1),
        new((MentorBehaviour.ID)row.effect_2, row.e_value_2, row.e_procent_2, row.e_duration_2),
        new((MentorBehaviour.ID)row.effect_3, row.e_value_3, row.e_procent_3, row.e_duration_3),
        new((MentorBehaviour.ID)row.effect_4, row.e_value_4, row.e_procent_4, row.e_duration_4),
    ];

    /// <summary>One modifier of a group; an ID of 0 stands for an empty slot.</summary>
    public readonly record struct Slot(MentorBehaviour.ID ID, float Value, int Percent, float Duration);
}
