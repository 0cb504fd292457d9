namespace Zanra;

/// <summary>Leads an observer into a match.</summary>
public sealed partial class ObCtrl : Message
{
    [Required(1)] public partial CtrlFlagType ctrlflag { get; set; }

    /// <summary>The steps of observing.</summary>
    public enum CtrlFlagType
    {
        ObCacheBegin = 1,
        ObCacheEnd = 2,
        ObGameStarted = 3,
    }
}
