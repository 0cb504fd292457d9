using Sideline;

namespace Zanra;

/// <summary>Makes a lit part of the floor fade out and in.</summary>
public sealed class GlowingObject : Component
{
    /// <summary>Seconds that the glow takes to fade out, or in.</summary>
    public float duration = 1;

    public Color mainColor = new(182 / 255f, 1, 73 / 255f);
    public Color transparentColor;
    public float elapsedTime;

    /// <summary>Whether the glow is fading in again rather than out.</summary>
    public bool isTurn;
    public bool isPlay;

    private FloorRing? _ring;

    /// <summary>Shows or hides the glow, and begins its fading anew.</summary>
    public void Active(bool value)
    {
        elapsedTime = 0;
        isTurn = false;
        isPlay = value;
        Object.Active = value;
    }

    protected override void OnCreated()
    {
        _ring = Get<FloorRing>();
        transparentColor = mainColor with { Alpha = 0 };
    }

    protected override void OnFrame()
    {
        if (!isPlay)
        {
            return;
        }

        elapsedTime += Time.Delta;
        if (elapsedTime > duration)
        {
            elapsedTime = 0;
            isTurn = !isTurn;
        }

        if (_ring != null)
        {
            float gone = duration > 0 ? elapsedTime / duration : 0;
            _ring.Color = mainColor with { Alpha = mainColor.Alpha * (isTurn ? gone : 1 - gone) };
        }
    }
}
