using Sideline;

/// <summary>Lets a script find a seat that can be chosen; it does nothing itself.</summary>
public sealed class TeamSelectSlot : Component;
