using Sideline;

namespace Zanra;

/// <summary>
/// The clock by which a loading figure follows its target: ever faster, and at once from some time on.
/// </summary>
internal sealed class LoadingEase
{
    /// <summary>Seconds from a report until the figure has caught up with it.</summary>
    public const float DELAY_TIME = 5;

    private float currentTime;
    private float targetTime;

    public void ArriveIn(float seconds) => targetTime = GameTime.local + seconds;

    /// <summary>Counts a frame, and answers the part of the remaining way that is gone in it.</summary>
    public float Step()
    {
        currentTime += Time.Delta;
        return currentTime >= targetTime ? 1 : currentTime / targetTime;
    }
}
