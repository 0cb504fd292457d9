using Sideline;

namespace Zanra;

/// <summary>Plays a player's clips.</summary>
public partial class CharacterAnimator : Component;
