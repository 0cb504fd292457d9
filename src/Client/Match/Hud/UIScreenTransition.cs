using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Covers the screen between two views.</summary>
[StandIn("A transition takes its time, but nothing covers the screen.")]
public partial class UIScreenTransition : Component
{
    public bool Initialize() => true;

    public enum Mode
    {
        ZoomIn = 0,
        FadeOut = 1,
        FadeIn = 2,
        ScreenCapture = 3,
        StaticImage = 4,
    }

    /// <summary>Starts a transition.</summary>
    /// <returns>What runs until it is over.</returns>
    public Routine Begin(Mode mode, float duration, string? imageSet = null) => Run(Last(duration));

    private static IEnumerator Last(float duration)
    {
        yield return Wait.Seconds(duration);
    }
}
