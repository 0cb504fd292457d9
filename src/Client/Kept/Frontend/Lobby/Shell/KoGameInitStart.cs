using Sideline;

/// <summary>Marks the scene of the first login, and does nothing.</summary>
public sealed class KoGameInitStart : Component;
