using System.Numerics;
using Sideline;

/// <summary>A line of words that a screen shows at a point.</summary>
public sealed class ToolTip : Component
{
    public Label tipLabel = null!;

    /// <summary>The words once more, where a look needs them twice.</summary>
    public Label? outlineLabel;

    /// <summary>Shows words that begin at a point of its parent, or end there.</summary>
    public void SetToolTip(string content, Vector2 local, bool isRight)
    {
        Object.Active = true;
        tipLabel.Text = content;
        outlineLabel?.Text = content;
        float back = isRight ? (outlineLabel ?? tipLabel).WidthOf(content) : 0;
        PlaceRect.Of(Object).LocalPosition = local with { X = local.X - back };
    }

    /// <summary>Hides the tip.</summary>
    public void OnClose() => Object.Active = false;
}
