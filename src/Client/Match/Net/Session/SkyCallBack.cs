namespace Zanra;

/// <summary>The match server's message between its welcome and the login request.</summary>
public sealed partial class SkyCallBack : Message
{
    [Required(1)] public partial bool skycallback { get; set; }

    /// <summary>The last callback that a connecting transport took.</summary>
    public static SkyCallBack? last { get; set; }
}
