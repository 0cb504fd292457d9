using Sideline;

namespace Zanra;

/// <summary>The controls on the screen and how they are laid out.</summary>
public partial class UIControl : Component;
