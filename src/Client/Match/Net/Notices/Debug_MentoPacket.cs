namespace Zanra;

/// <summary>New skill levels, runes and mentors of the character whose channel it comes on.</summary>
public sealed partial class Debug_MentoPacket : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial uint mentoid { get; set; }
    [Repeated(3)] public partial List<SkillInfo> skillinfos { get; }
    [Repeated(4)] public partial List<runeInfo> runeinfos { get; }
    [Repeated(5)] public partial List<uint> mentor_list { get; }
}
