using Sideline;

namespace Zanra;

/// <summary>What changes a player's abilities.</summary>
public partial class CharacterHelper : Component;
