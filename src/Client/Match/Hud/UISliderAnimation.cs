using Sideline;

namespace Zanra;

/// <summary>Shows how long an effect still lasts. It shows nothing yet.</summary>
public partial class UISliderAnimation : Component
{
    public void Play(float seconds)
    {
    }
}
