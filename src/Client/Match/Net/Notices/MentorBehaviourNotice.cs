namespace Zanra;

/// <summary>The value of one modifier that the server manages.</summary>
public sealed partial class MentorBehaviourNotice : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial int mentorBehaviourID { get; set; }
    [Required(3)] public partial float value { get; set; }
}
