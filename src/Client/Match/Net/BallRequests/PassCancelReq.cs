namespace Zanra;

/// <summary>A pass is called off while the ball is still in the hands.</summary>
public sealed partial class PassCancelReq : Message
{
    [Required(1)] public partial uint charID { get; set; }
}
