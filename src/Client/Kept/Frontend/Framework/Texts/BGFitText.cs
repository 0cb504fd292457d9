using System.Numerics;
using Sideline;

/// <summary>A background that grows with a label up to a width.</summary>
public sealed class BGFitText : TextBubble
{
    private const float LineHeight = 34;

    /// <summary>The greatest width, in canvas units, before <see cref="TextBubble.offset_X"/> is added.</summary>
    public float limited_X = 1200;

    public Label text = null!;

    /// <summary>Whether the background stays one line high.</summary>
    public bool IsPassHeight;

    protected override Vector2 TextSize => text.PreferredSize;

    protected override void Fit(PlaceRect image, Vector2 size)
    {
        float width = Math.Min(limited_X, (size.X / times) + offset_X);
        float height = (size.Y / times) + offset_Y;
        image.Size = new Vector2(width + offset_X, IsPassHeight ? LineHeight : height);
        if (!IsTextLeft)
        {
            text.Get<Place>()?.Width = new Extent(0, width * times);
        }

        Finish(image, height);
    }
}
