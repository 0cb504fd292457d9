/// <summary>The lobby's screen with the result of a match.</summary>
[StandIn("It shows the plain result: the back end hears of no match, and nothing is earned.")]
public sealed class Ko_GameResult : KoUIBehaviour;
