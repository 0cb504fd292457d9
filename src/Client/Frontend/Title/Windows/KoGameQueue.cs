/// <summary>Says that a server is full.</summary>
public sealed class KoGameQueue : KoWINUIBehaviour;
