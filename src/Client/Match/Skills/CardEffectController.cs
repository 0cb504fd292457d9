using Sideline;

namespace Zanra;

/// <summary>What a player's cards do for him.</summary>
public partial class CardEffectController : Component;
