/// <summary>The offers that greet a player in the lobby.</summary>
[StandIn("There is no window with offers.")]
public sealed class GamePromotionCtrl
{
    /// <summary>Its window has not been offered in this run.</summary>
    public static bool IfShowPromotionTwice = true;
}
