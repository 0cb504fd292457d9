namespace Sideline.Platform;

/// <summary>
/// How a shape or a letter is filled: one colour, a smooth run from top to bottom, or two flat tones with a hard border
/// (the toon look).
/// </summary>
internal readonly record struct Fill(Color Top, Color Bottom, bool TwoTone = false)
{
    public static implicit operator Fill(Color colour) => new(colour, colour);

    /// <summary>The colour at a height of something that reaches from one height to another.</summary>
    public Color At(float y, float top, float bottom)
        => Top == Bottom ? Top : Top.Mix(Bottom, Math.Clamp((y - top) / (bottom - top), 0, 1));
}
