using Sideline;

/// <summary>A projectile that finds its own target, in space or in a plane.</summary>
public abstract class SmartMissile : Component;
