namespace Zanra;

/// <summary>A defender is pushed back by a post-up or a box-out.</summary>
public sealed partial class MoveStepBack : Message
{
    [Required(1)] public partial CharacterBehaviour.ID behaviour { get; set; }
    [Required(2)] public partial uint turn { get; set; }

    /// <summary>The pushing character.</summary>
    [Required(3)] public partial uint postupcharID { get; set; }

    /// <summary>The pushed character.</summary>
    [Required(4)] public partial uint stepbackcharID { get; set; }

    [Required(5)] public partial float targetPosX { get; set; }
    [Required(6)] public partial float targetPosZ { get; set; }
    [Required(7)] public partial float yaw { get; set; }
    [Required(8)] public partial uint motionstateid { get; set; }
    [Optional(9)] public partial float ServerStartPosX { get; set; }
    [Optional(10)] public partial float ServerStartPosZ { get; set; }
}
