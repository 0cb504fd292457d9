/// <summary>The crests' screen, which its script fills.</summary>
public sealed class GameCrest : KoUIBehaviour;
