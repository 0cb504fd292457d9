/// <summary>The room in which the players of a confirmed match choose their characters.</summary>
[StandIn("the ready room")]
public sealed class ZanraGameThreeMatchReady : KoUIBehaviour;
