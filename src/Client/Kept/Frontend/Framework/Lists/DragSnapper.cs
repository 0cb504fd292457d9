using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>
/// Has a scroll view of evenly spaced items glide to the nearest when a finger leaves it, or to the next if the drag
/// stayed on one. Positions run from 0 at the left or bottom to 1.
/// </summary>
public sealed class DragSnapper : Component
{
    public ScrollView scrollRect = null!;
    public SnapDirection direction;
    public int itemCount;

    /// <summary>The ease of the glide.</summary>
    public Curve curve = Curve.Line(0, 0, 1, 1);

    /// <summary>Whole lengths of the view's way in a second.</summary>
    public float speed = 2;

    /// <summary>The item that it last went to.</summary>
    public int target;

    public enum SnapDirection
    {
        Horizontal,
        Vertical,
    }

    /// <summary>Whether it glides, and so keeps the view locked. With fewer than two items it stays so.</summary>
    public bool isMoving { get; private set; }

    private bool IsAcross => direction == SnapDirection.Horizontal;

    private float Position
    {
        get
        {
            Vector2 share = scrollRect.Offset / Vector2.Max(scrollRect.Limit, Vector2.One);
            return IsAcross ? share.X : 1 - share.Y;
        }

        set => scrollRect.Offset = IsAcross
            ? scrollRect.Offset with { X = value * scrollRect.Limit.X }
            : scrollRect.Offset with { Y = (1 - value) * scrollRect.Limit.Y };
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (scrollRect == null)
        {
            throw new InvalidOperationException("Scroll Rect can not be null");
        }
    }

    /// <inheritdoc/>
    protected override void OnStart() => scrollRect.Touch.Released.Add(_ =>
    {
        if (IsRunning && !isMoving)
        {
            Run(SnapRect());
        }
    });

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        Log.Info("OnEnable Snap");
        (scrollRect.Enabled, isMoving) = (true, false);
    }

    /// <inheritdoc/>
    protected override void OnFrame() => scrollRect.Enabled = !isMoving;

    private IEnumerator SnapRect()
    {
        isMoving = true;
        int onward = MathF.Sign(IsAcross ? scrollRect.Velocity.X : -scrollRect.Velocity.Y);
        scrollRect.Velocity = Vector2.Zero;
        if (itemCount < 2)
        {
            Position = 1;
            yield break;
        }

        float start = Position;
        int nearest = (int)MathF.Round(start * (itemCount - 1));
        target = Math.Clamp(nearest == target ? target + onward : nearest, 0, itemCount - 1);
        float end = (float)target / (itemCount - 1);
        float duration = MathF.Abs(end - start) / speed;
        for (float timer = 0; timer < 1;)
        {
            timer = duration > 0 ? MathF.Min(1, timer + (Time.Delta / duration)) : 1;
            Position = float.Lerp(start, end, Math.Clamp(curve.At(timer), 0, 1));
            yield return null;
        }

        isMoving = false;
    }
}
