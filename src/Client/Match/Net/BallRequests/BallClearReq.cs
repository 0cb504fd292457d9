namespace Zanra;

/// <summary>The ball has been taken back beyond the three-point line.</summary>
public sealed partial class BallClearReq : Message
{
    [Required(1)] public partial uint charID { get; set; }
}
