using Sideline;

/// <summary>The colours of a button's outline while the controls are being arranged.</summary>
public sealed class ButtonBoundsColorPellet : Component
{
    public Color normalColor = Color.White;

    /// <summary>For a button that overlaps another.</summary>
    public Color intersectColor = new(1, 0, 0);

    public Color selectColor = new(1, 0.92f, 0.016f);
}
