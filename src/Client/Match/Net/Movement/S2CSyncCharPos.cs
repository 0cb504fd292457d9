namespace Zanra;

/// <summary>Where the match server sees every character and the ball.</summary>
public sealed partial class S2CSyncCharPos : Message
{
    [Repeated(1)] public partial List<ServerCharPos> serverCharPos { get; }
    [Required(2)] public partial Vec3? ballPos { get; set; }
}
