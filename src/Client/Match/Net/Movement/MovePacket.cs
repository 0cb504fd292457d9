namespace Zanra;

/// <summary>Where a character is heading, how it faces and which animation it plays.</summary>
public sealed partial class MovePacket : Message
{
    [Required(1)] public partial CharacterBehaviour.ID behaviour { get; set; }
    [Required(2)] public partial uint turn { get; set; }
    [Required(3)] public partial float targetPosX { get; set; }
    [Required(4)] public partial float targetPosZ { get; set; }
    [Required(6)] public partial float yaw { get; set; }
    [Required(7)] public partial uint motionstateid { get; set; }
    [Optional(8)] public partial float ServerStartPosX { get; set; }
    [Optional(9)] public partial float ServerStartPosZ { get; set; }

    /// <summary>0 for an ordinary move; -1000 for one forced by a collision.</summary>
    [Optional(10)] public partial float movespeed { get; set; }

    [Optional(11)] public partial bool isUserInput { get; set; }
    [Optional(12)] public partial Vec3? targetVelocity { get; set; }
}
