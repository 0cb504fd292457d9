using System.Numerics;
using Sideline;

/// <summary>A level with a word before it, on a background as wide as the two.</summary>
public sealed class FlexibleText : Component
{
    /// <summary>The room at each end, in canvas units.</summary>
    public float StartOffX;

    /// <summary>The room between word and number.</summary>
    public float CharSpace;

    public float BGSizeDeltaHeight;
    public Label? LevelTipLabel;
    public Label? LevelLabel;
    public Place? LevelBG;

    private float _tipWidth;
    private float _levelWidth;

    public void SetData(int value)
    {
        SetDefult();
        LevelLabel?.Text = $"{value}";
        _tipWidth = LevelTipLabel?.PreferredSize.X ?? _tipWidth;
        _levelWidth = LevelLabel?.PreferredSize.X ?? _levelWidth;
        Resize(new Vector2((StartOffX * 2) + _tipWidth + _levelWidth + CharSpace, BGSizeDeltaHeight));
    }

    public void SetDefult() => Resize(Vector2.Zero);

    private void Resize(Vector2 size)
    {
        if (LevelBG != null)
        {
            PlaceRect.Of(LevelBG.Object).Size = size;
        }
    }
}
