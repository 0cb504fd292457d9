/*
 * Declares the fields of one pass message and holds no logic of its own. The numbers in the
 * attributes run from 1 to 16 without a repeat: 1 to 12 are marked as required, 13 to 16 as
 * optional. A new field therefore needs a number that none of these uses.
 */
namespace Zanra;

/// <summary>Part of the protocol; clients neither send nor handle it.</summary>
public sealed partial class PassPacket : Message
{
    [Required(1)] public partial CharacterBehaviour.ID behaviour { get; set; }
    [Required(2)] public partial uint turn { get; set; }
    [Required(3)] public partial uint motionstateid { get; set; }
    [Required(4)] public partial uint charanimid { get; set; }
    [Required(5)] public partial bool success { get; set; }
    /// <summary>
    /// Required by its attribute and yet nullable in its type, so code that reads it has to allow
    /// for null.
    /// </summary>
    [Required(6)] public partial Vec3? position { get; set; }
    [Required(7)] public partial uint receiver { get; set; }
    [Required(8)] public partial BallBehaviour.PassType passType { get; set; }
    [Required(9)] public partial bool isLongPass { get; set; }
    [Required(10)] public partial uint ballanimationid { get; set; }
    [Required(11)] public partial bool nicepass { get; set; }
    [Required(12)] public partial float yaw { get; set; }
    [Optional(13)] public partial uint lookTarget { get; set; }
    [Optional(14)] public partial uint markTarget { get; set; }
    [Optional(15)] public partial uint intercepter { get; set; }
    [Optional(16)] public partial CharacterBehaviour.ID InterCepterBehaviour { get; set; }
}
