namespace Zanra;

/// <summary>Part of the protocol; clients neither send nor handle it.</summary>
public sealed partial class CharacterCollisionReq : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial int result { get; set; }
    [Required(3)] public partial float time { get; set; }
    [Required(4)] public partial Vec3? position { get; set; }
    [Required(5)] public partial float yaw { get; set; }
}
