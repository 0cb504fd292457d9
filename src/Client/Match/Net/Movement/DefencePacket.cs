namespace Zanra;

/// <summary>The stance and the way of a guarding defender.</summary>
public sealed partial class DefencePacket : Message
{
    [Required(1)] public partial CharacterBehaviour.ID behaviour { get; set; }
    [Required(2)] public partial uint turn { get; set; }
    [Required(3)] public partial float targetPosX { get; set; }
    [Required(4)] public partial float targetPosZ { get; set; }
    [Required(6)] public partial float yaw { get; set; }
    [Required(7)] public partial uint motionstateid { get; set; }

    /// <summary>The ID of the attacker whom the defender guards.</summary>
    [Required(8)] public partial uint targetUID { get; set; }

    [Required(9)] public partial float VelocityX { get; set; }
    [Required(10)] public partial float VelocityZ { get; set; }
    [Optional(11)] public partial float ServerStartPosX { get; set; }
    [Optional(12)] public partial float ServerStartPosZ { get; set; }
}
