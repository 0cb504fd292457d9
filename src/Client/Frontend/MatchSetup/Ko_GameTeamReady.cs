/// <summary>The room in which a party gathers.</summary>
[StandIn("the party room")]
public sealed class Ko_GameTeamReady : KoUIBehaviour
{
    public static Ko_GameTeamReady? instance;

    /// <summary>It is a custom room, with seats on both sides.</summary>
    public bool IsCustomMode;
}
