using Sideline;

/// <summary>A window above the screens.</summary>
public partial class KoWINUIBehaviour : Component;
