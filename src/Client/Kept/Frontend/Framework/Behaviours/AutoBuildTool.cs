using Sideline;

/// <summary>Marks an object for tools; it does nothing in the game.</summary>
public sealed class AutoBuildTool : Component;
