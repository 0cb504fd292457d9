using Sideline;

/// <summary>A place in a scene for a script to hook into when brains are made. By itself it does nothing.</summary>
public sealed class AIControlFactory : Component;
