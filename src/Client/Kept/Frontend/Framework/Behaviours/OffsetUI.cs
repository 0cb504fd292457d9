using System.Numerics;
using Sideline;

/// <summary>
/// Scales a panel that was drawn for one size of screen to the present one, and widens it to cover that.
/// </summary>
public sealed class OffsetUI : Component
{
    /// <summary>The size of screen that the panel was drawn for, in pixels.</summary>
    public Vector2 _original;

    /// <summary>The panel's place, which otherwise fills its parent.</summary>
    public Place? _rect;

    /// <summary>Whether the panel is fitted; else it is put back as it was drawn.</summary>
    public bool _enable;

    public void refersh()
    {
        if (_rect == null || _original.X == 0 || _original.Y == 0)
        {
            return;
        }

        Vector2 screen = Screen.Size;
        Vector2 ratio = screen / _original;
        float scale = _enable ? Math.Min(ratio.X, ratio.Y) : 1;
        Transform.LocalScale = new Vector3(scale, scale, 1);
        Transform.LocalPosition = new Vector3((1 - scale) * screen / 2, 0);

        // Along the side that sets the scale, this is the original size less the screen's.
        Vector2 added = (1 - scale) * screen / scale;
        (_rect.Width, _rect.Height) = (new Extent(1, added.X), new Extent(1, added.Y));
    }

    protected override void OnStart() => refersh();
}
