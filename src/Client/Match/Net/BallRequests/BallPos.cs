namespace Zanra;

/// <summary>Where this client sees the ball on the court plane.</summary>
public sealed partial class BallPos : Message
{
    [Required(1)] public partial uint turn { get; set; }
    [Required(2)] public partial float BallPosX { get; set; }
    [Required(3)] public partial float BallPosZ { get; set; }
}
