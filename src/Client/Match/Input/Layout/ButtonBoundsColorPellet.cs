using Sideline;

/// <summary>The colours of the frames that the layout editor draws around the controls.</summary>
public sealed class ButtonBoundsColorPellet : Component
{
    public Color normalColor = Color.White;
    public Color intersectColor = Color.White;
    public Color selectColor = Color.White;
}
