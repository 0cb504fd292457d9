namespace Sideline;

/// <content>What the screen shows.</content>
public sealed partial class Engine
{
    private const double LongestHold = 2;

    private Func<bool>? _isAwaited;
    private double _heldSince;

    /// <summary>Whether the last picture stays on the screen, although the game goes on.</summary>
    public bool HoldsPicture => _isAwaited is not null && Clock.Lived - _heldSince < LongestHold && _isAwaited();

    /// <summary>Makes a picture of what is shown; set by whoever shows it, so there is none without a window.</summary>
    public Func<Picture>? ScreenReader { get; set; }

    /// <summary>The most lines with which cameras draw; their picture is stretched over a larger window.</summary>
    public int? PictureHeight { get; set; }

    /// <summary>
    /// Leaves the last picture on the screen while something is awaited, so that nobody sees the gap before it comes. What
    /// takes longer than two seconds is awaited in sight.
    /// </summary>
    public void HoldPicture(Func<bool> isAwaited) => (_isAwaited, _heldSince) = (isAwaited, Clock.Lived);
}
