using Sideline;

namespace Zanra;

/// <summary>The hands of a player whom the AI plays: they press his buttons.</summary>
public partial class AIBehaviourControl : Component;
