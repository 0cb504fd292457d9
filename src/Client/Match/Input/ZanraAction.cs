namespace Zanra;

/// <summary>What a sequence of buttons amounts to.</summary>
[StandIn("Sequences of buttons are not analysed.")]
public partial class ZanraAction;
