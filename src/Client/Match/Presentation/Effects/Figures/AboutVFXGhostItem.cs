using Sideline;

/// <summary>One of the fading copies that a special move leaves behind.</summary>
public sealed class AboutVFXGhostItem(Afterimage image)
{
    /// <summary>The pose, the place and the colours that the copy was taken with.</summary>
    public Afterimage Image => image;

    /// <summary>Seconds since it was taken.</summary>
    public float Age { get; set; }

    /// <summary>How far it has faded; beyond 1 it is gone.</summary>
    public float FadeLerp { get; set; }

    public float Alpha => Math.Clamp(1 - FadeLerp, 0, 1);
}
