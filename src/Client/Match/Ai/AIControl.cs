using Sideline;

namespace Zanra;

/// <summary>The mind of a player whom the AI plays.</summary>
public partial class AIControl : Component;
