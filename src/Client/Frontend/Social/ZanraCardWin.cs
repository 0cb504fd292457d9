/// <summary>The cards' window.</summary>
public sealed class ZanraCardWin : KoWINUIBehaviour;
