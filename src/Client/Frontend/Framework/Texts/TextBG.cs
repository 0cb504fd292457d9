using System.Numerics;
using Sideline;

/// <summary>A label whose background takes its size whenever its text is set through here.</summary>
public sealed class TextBG : Component
{
    public Place img_BG = null!;
    public Label txt_TEXT = null!;

    // By how many canvas units the background is larger.
    public float offset_x;
    public float offset_y;

    public string text
    {
        get => txt_TEXT.Text;
        set
        {
            txt_TEXT.Text = value;
            BGAdaptionText(txt_TEXT, img_BG);
        }
    }

    public void BGAdaptionText(Label label, Place image)
        => PlaceRect.Of(image.Object).Size = label.PreferredSize + new Vector2(offset_x, offset_y);
}
