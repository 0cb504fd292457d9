/// <summary>Shows the honorary titles that a player can wear.</summary>
[StandIn("there are no honorary titles, and this window has no template")]
public sealed class GameTitleWin : KoWINUIBehaviour;
