/// <summary>Shows the honorary titles that a player can wear.</summary>
public sealed class GameTitleWin : KoWINUIBehaviour;
