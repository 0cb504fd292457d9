/// <summary>The title screen.</summary>
[StandIn("there is no title screen and no login")]
public sealed class ZanraGame_Title : KoUIBehaviour
{
    public static ZanraGame_Title? instance;

    /// <summary>The player has logged out.</summary>
    public void OnHandleAfterReturnTitle()
    {
    }
}
