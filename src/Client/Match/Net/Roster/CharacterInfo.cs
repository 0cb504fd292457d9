namespace Zanra;

/// <summary>One player of a match: who he is, where he begins and what he brings along.</summary>
public sealed partial class CharacterInfo : Message
{
    /// <summary>The account of the player behind the character.</summary>
    [Required(1)] public partial uint uid { get; set; }

    /// <summary>
    /// The character's number in this match: the key of its channels and of everything said about it.
    /// </summary>
    [Required(2)] public partial uint charID { get; set; }

    /// <summary>The character's row in the character table.</summary>
    [Required(3)] public partial uint model { get; set; }

    [Required(4)] public partial CharacterConnectLevel connectlevel { get; set; }

    /// <summary>The level for the statistics of a network match; 0 counts as 1.</summary>
    [Required(5)] public partial uint level { get; set; }

    [Required(6)] public partial uint height { get; set; }
    [Required(7)] public partial string? nickName { get; set; }
    [Required(8)] public partial CharacterType type { get; set; }

    /// <summary>0 or 1.</summary>
    [Required(9)] public partial uint team { get; set; }

    [Required(10)] public partial Vec3? position { get; set; }
    [Required(11)] public partial float yaw { get; set; }
    [Required(12)] public partial AIProb? aiprob { get; set; }
    [Required(13)] public partial StatData? stat { get; set; }

    /// <summary>The main mentor; the only one when <see cref="mentor_list"/> names none.</summary>
    [Required(14)] public partial uint mentoid { get; set; }

    [Repeated(15)] public partial List<uint> skills { get; }
    [Repeated(16)] public partial List<SkillInfo> skillinfos { get; }
    [Repeated(17)] public partial List<runeInfo> runeinfos { get; }
    [Repeated(18, Copying = Copying.Shared)] public partial List<VimorStyle> vimorStyles { get; }
    [Repeated(19)] public partial List<uint> passives { get; }
    [Repeated(20)] public partial List<uint> items { get; }

    /// <summary>A second number by which the player can be looked up.</summary>
    [Optional(21)] public partial uint temp_uid { get; set; }

    [Optional(22)] public partial uint hard { get; set; }
    [Optional(23)] public partial uint characterID { get; set; }
    [Optional(24)] public partial uint team_trophy { get; set; }

    /// <summary>Consumable items in effect.</summary>
    [Repeated(25)] public partial List<uint> drug_list { get; }

    /// <summary>The event whose icon the HUD shows for the user's own character.</summary>
    [Optional(26)] public partial uint chaos_buff_cardid { get; set; }

    [Repeated(27)] public partial List<uint> mentor_list { get; }
    [Repeated(28)] public partial List<uint> synergy_list { get; }
    [Repeated(29)] public partial List<uint> position_potential_list { get; }
    [Repeated(30)] public partial List<uint> accessory_list { get; }
    [Repeated(31, Copying = Copying.Shared)] public partial List<CardEffect> card_effect_list { get; }
    [Optional(32)] public partial PositionType position_type { get; set; }

    /// <summary>A playing position.</summary>
    public enum PositionType
    {
        /// <summary>The character table's.</summary>
        USING_TABLE = 0,

        PG = 1,
        SG = 2,
        SF = 3,
        PF = 4,
        C = 5,
    }
}
