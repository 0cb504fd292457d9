using Sideline;

namespace Zanra;

/// <summary>Shows how long an effect still lasts.</summary>
[StandIn("No bar shows how long an effect still lasts.")]
public partial class UISliderAnimation : Component
{
    public void Play(float seconds)
    {
    }
}
