/*
 * Holds the data of one pass and no logic: the two characters, the place and time of its start,
 * its recorded flight and its kind, with optional details on long and nice passes.
 */
namespace Zanra;

/// <summary>A character passes to a team-mate.</summary>
public sealed partial class PassBallReq : Message
{
    [Required(1)] public partial uint sender { get; set; }
    [Required(2)] public partial uint receiver { get; set; }
    /// <summary>
    /// The numbers are given explicitly and jump from 2 to 12, so they don't follow from the order.
    /// </summary>
    [Required(12)] public partial Vec3? startPosition { get; set; }
    [Required(13)] public partial float startTime { get; set; }

    /// <summary>The recorded flight of the pass.</summary>
    [Required(14)] public partial string? animation { get; set; }

    [Required(15)] public partial BallBehaviour.PassType passType { get; set; }
    [Optional(16)] public partial bool isLongPass { get; set; }
    [Optional(17)] public partial CharacterBehaviour.ID behaviour { get; set; }
    [Optional(18)] public partial bool nicePass { get; set; }
    [Optional(19)] public partial float nicePassPercent { get; set; }
    [Optional(20)] public partial float nicePassDuration { get; set; }
}
