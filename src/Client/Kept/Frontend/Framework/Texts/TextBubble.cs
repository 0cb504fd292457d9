using System.Numerics;
using Sideline;

/// <summary>A background that follows the size of a text, with a decoration beside one of its upper corners.</summary>
public abstract class TextBubble : Component
{
    /// <summary>Whether the text is on the left, and so the decoration on the right.</summary>
    public bool IsTextLeft;

    // The room round the text, in canvas units.
    public float offset_X;
    public float offset_Y;

    /// <summary>What the text's size is divided by, for a label that is shown scaled.</summary>
    public float times = 0.25f;

    public LuaTarget? luaTarget;

    /// <summary>The method of the script that hears of every new size.</summary>
    public string MSG = "";

    /// <summary>The decoration.</summary>
    public Place? rect_frag;

    /// <summary>How far the decoration is from the corner, in units of the world.</summary>
    public float offset_frag;

    private Vector2 _measured;

    /// <summary>The size of the text now.</summary>
    protected abstract Vector2 TextSize { get; }

    /// <summary>Sizes the background for a text that has changed.</summary>
    protected abstract void Fit(PlaceRect image, Vector2 size);

    protected override void OnEnabled() => _measured = default;

    protected override void OnFrame()
    {
        if (TextSize != _measured)
        {
            _measured = TextSize;
            Fit(PlaceRect.Of(Object), _measured);
        }
    }

    /// <summary>Moves the decoration, and tells the script a height.</summary>
    protected void Finish(PlaceRect image, float height)
    {
        if (rect_frag != null)
        {
            float x = IsTextLeft ? image.WorldCorners[2].X + offset_frag : image.WorldCorners[1].X - offset_frag;
            PlaceRect.Of(rect_frag.Object).Position = image.Position with { X = x };
        }

        if (MSG.Length > 0)
        {
            luaTarget.OrNull()?.InvokeLuaMethod(MSG, this, height);
        }
    }
}
