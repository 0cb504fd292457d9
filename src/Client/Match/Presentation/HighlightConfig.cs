namespace Zanra;

/// <summary>When the clips of a highlight begin and end.</summary>
[StandIn("Highlights have no timing but that of their second camera.")]
public partial class HighlightConfig
{
    /// <summary>How long before the clip's action its second camera takes over.</summary>
    public float startOffset_secondCamTrans;
}
