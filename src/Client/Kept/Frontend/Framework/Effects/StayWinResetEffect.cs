using System.Numerics;
using Sideline;

/// <summary>A number that flies up to the ladder's bar, which then fills.</summary>
public sealed class StayWinResetEffect : Component
{
    private const float WorldUnitsPerSecond = 10;

    public SceneObject endTarget = null!;
    public Label contentLabel = null!;

    private PlaceRect? _own;
    private PlaceRect? _end;

    /// <summary>It has arrived. A ladder that shows it binds this to its <c>ShowResetStayWin</c>.</summary>
    public Signal Arrived { get; } = new();

    /// <summary>Shows a number and lets it fly.</summary>
    public void ShowEffect(int value)
    {
        Object.Active = true;
        contentLabel.Text = $"{value}";
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        _own ??= PlaceRect.Of(Object);
        _end ??= PlaceRect.Of(endTarget);
        Vector2 way = _end.Position - _own.Position;
        float step = WorldUnitsPerSecond * Time.Delta;
        bool isThere = way.Length() <= step;
        _own.Position += isThere ? way : Vector2.Normalize(way) * step;
        if (isThere || way.Y <= 0)
        {
            Arrived.Raise();
            Object.Active = false;
        }
    }
}
