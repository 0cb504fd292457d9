namespace Zanra;

/// <summary>The handshake between loading and play. The client sends 1; the server answers 0, 1 or 2.</summary>
public sealed partial class C2SReady2Play : Message
{
    /// <summary>0 lets the match run, 1 ends a rejoin, 2 says that it runs already.</summary>
    [Required(1)] public partial uint data { get; set; }
}
