namespace Zanra;

/// <summary>A loose ball within reach. No situation leads here, and there is nothing to choose.</summary>
public sealed class AIStateLoseBallPickable : AIGoal;
