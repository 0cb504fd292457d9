namespace Zanra;

/// <summary>What a sequence of buttons amounts to.</summary>
public partial class ZanraAction;
