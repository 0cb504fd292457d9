using Sideline;

namespace Zanra;

/// <summary>Starts and ends a player's buffs.</summary>
public partial class Buff : Component;
