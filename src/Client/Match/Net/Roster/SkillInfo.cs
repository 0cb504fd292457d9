namespace Zanra;

/// <summary>An equipped skill: the action it gives and its level.</summary>
public sealed partial class SkillInfo : Message
{
    [Required(1)] public partial uint id { get; set; }
    [Required(2)] public partial uint level { get; set; }
}
