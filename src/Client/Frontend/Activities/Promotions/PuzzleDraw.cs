/// <summary>The wheel of fortune, which turns for nobody yet.</summary>
public sealed class PuzzleDraw : KoWINUIBehaviour;
