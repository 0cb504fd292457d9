/*
 * Carries one knock-down as plain numbers: who boxed out, who fell, and how the fall faces and
 * moves; each field is written even when it is 0.
 */
namespace Zanra;

/// <summary>A player is knocked down by a box-out.</summary>
public sealed partial class Send_FallDown : Message
{
    [Required(1)] public partial CharacterBehaviour.ID behaviour { get; set; }
    [Required(2)] public partial uint turn { get; set; }
    [Required(3)] public partial uint boxoutcharID { get; set; }
    [Required(4)] public partial uint falldowncharID { get; set; }
    [Required(5)] public partial float yaw { get; set; }
    [Required(6)] public partial uint motionstateid { get; set; }
}
