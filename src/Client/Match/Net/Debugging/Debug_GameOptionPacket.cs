namespace Zanra;

/// <summary>A developer asks the authority to change an option of the match.</summary>
public sealed partial class Debug_GameOptionPacket : Message
{
    [Required(1)] public partial optionType type { get; set; }
    [Required(2)] public partial float value1 { get; set; }
    [Optional(3)] public partial int value2 { get; set; }

    /// <summary>The options that can be changed.</summary>
    public enum optionType
    {
        AI_SwichingTime = 1,
        GameRemainTime = 2,
        GameAttackTime = 3,
        VimorMaxGage = 4,
        MentoID = 5,
        EffectGroupID = 6,
        EffectID = 7,
    }
}
