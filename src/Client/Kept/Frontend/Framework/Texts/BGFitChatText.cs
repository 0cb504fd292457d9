using System.Numerics;
using Sideline;

/// <summary>The bubble of a chat line: as wide as its words, and no wider than their place.</summary>
public sealed class BGFitChatText : TextBubble
{
    public ZanraText text = null!;

    protected override Vector2 TextSize => new(text.RealWidth, text.RealHeight);

    protected override void Fit(PlaceRect image, Vector2 size)
    {
        if (text.Text.Length > 0)
        {
            float width = Math.Clamp(size.X, 0, PlaceRect.Of(text.Object).Size.X);
            image.Size = image.Size with { X = offset_X + (width / times) };
            Finish(image, 0);
        }
    }
}
