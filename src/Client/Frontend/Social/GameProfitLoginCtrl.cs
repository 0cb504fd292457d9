/// <summary>The reward for coming back each day.</summary>
[StandIn("There is no window with rewards for logging in.")]
public sealed class GameProfitLoginCtrl
{
    /// <summary>Its window has not been offered in this run.</summary>
    public static bool IfShowProfitLoginTwice = true;

    /// <summary>The window of the puzzle has not been offered in this run.</summary>
    public static bool IfShowPuzzleDrawTwice = true;
}
