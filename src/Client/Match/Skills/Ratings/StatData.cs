/*
 * Carries a character's fourteen ratings as one message, with every field required and numbered
 * from 1 to 14. The numbers follow the order in which Dynamic_StatData lists its ratings in CopyTo
 * and Now, so renumbering or reordering one side alone would put values under the wrong ratings.
 */
namespace Zanra;

/// <summary>The fourteen ratings of a character.</summary>
public sealed partial class StatData : Message
{
    [Required(1)] public partial float dunknLayup { get; set; }
    [Required(2)] public partial float near_ { get; set; }
    [Required(3)] public partial float middle { get; set; }
    [Required(4)] public partial float threepoint { get; set; }
    [Required(5)] public partial float steal { get; set; }
    [Required(6)] public partial float block { get; set; }
    [Required(7)] public partial float rebound { get; set; }
    [Required(8)] public partial float power { get; set; }
    [Required(9)] public partial float dribble { get; set; }
    [Required(10)] public partial float pass { get; set; }
    [Required(11)] public partial float jump { get; set; }
    [Required(12)] public partial float run { get; set; }
    [Required(13)] public partial float vimorGauge { get; set; }
    [Required(14)] public partial float vimorRecovery { get; set; }
}
