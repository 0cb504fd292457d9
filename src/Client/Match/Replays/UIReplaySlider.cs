using Sideline;

namespace Zanra;

/// <summary>Shows how far the replay of a whole match has come; where the knob is let go, it goes on.</summary>
public sealed partial class UIReplaySlider : Component
{
    private Slider slider = null!;
    private bool dragging;

    protected override void OnCreated() => slider = Get<Slider>()!;

    protected override void OnStart()
    {
        slider.Touch.Pressed.Add(_ => dragging = true);
        slider.Touch.Released.Add(_ => Seek());
    }

    protected override void OnFrame()
    {
        if (ReplayManager.IsReplaying && !dragging && ReplayManager.Instance is { } replays)
        {
            slider.Value = replays.replayPosition;
        }
    }

    private void Seek()
    {
        if (dragging)
        {
            ReplayManager.Instance?.replayPosition = slider.Value;
        }

        dragging = false;
    }
}
