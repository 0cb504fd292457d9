namespace Zanra;

/// <summary>What a character's equipped special-move styles add to the moves that they change.</summary>
public sealed class VimorStyleEffect
{
    private readonly Dictionary<uint, Element> elementDictionary = [];

    /// <summary>Takes over the equipped styles.</summary>
    /// <returns>Whether any of them adds something.</returns>
    public bool Initialize(List<VimorStyle> styles)
    {
        foreach (VimorStyle style in styles)
        {
            if (SkillVimorStyleEffectsTable.FindRow(style) is { } row)
            {
                elementDictionary[style.index] = new Element(style, row);
            }
        }

        return elementDictionary.Count > 0;
    }

    /// <summary>What a style adds, or nothing.</summary>
    public Element? GetElement(uint styleIndex)
        => elementDictionary.TryGetValue(styleIndex, out Element element) ? element : null;

    /// <summary>What the style adds that brought an animation, or nothing.</summary>
    public Element? GetElement(string clipName)
        => SkillVimorStyleTable.Find_animation(clipName) is { } row ? GetElement((uint)row.id) : null;

    /// <summary>What one style adds.</summary>
    /// <param name="style">The style as it is equipped.</param>
    /// <param name="row">The style's row of the table of effects.</param>
    public readonly struct Element(VimorStyle style, SkillVimorStyleEffectsTable.Row row)
    {
        public readonly uint grade = style.grade;
        public readonly uint star = style.star;

        /// <summary>Added to the chance of a shot, as a share of 1.</summary>
        public readonly float shoot_prob = row.shoot_prob;

        /// <summary>Added to how well a shot resists blocks.</summary>
        public readonly float shoot_block_resist = row.shoot_block_resist;

        /// <summary>Added to how much marks count.</summary>
        public readonly float shoot_mark_applyrate = row.shoot_mark_applyrate;

        public readonly float vimor_gain = row.vimor_gain;

        public readonly AdditiveEffectCommonTable.Row? additiveEffectRow
            = AdditiveEffectCommonTable.Find_effect_id(row.passive_additive_effect_id);
    }
}
