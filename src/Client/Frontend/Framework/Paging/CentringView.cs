using System.Numerics;
using Sideline;

/// <summary>
/// A row or column that fingers move, and that glides on until one of its children stands in the middle. Positions
/// are canvas units along its axis, to the right or upward.
/// </summary>
public abstract class CentringView : Component
{
    /// <summary>A drag of fewer seconds is a flick, which carries twice as far.</summary>
    private const float FlickSeconds = 0.4f;

    /// <summary>A finger whose last move was longer was still under way.</summary>
    private const float Moving = 5;

    /// <summary>What is near enough to count as there.</summary>
    private const float Near = 1;

    /// <summary>What moves and holds the children. It has no flow: the view lines them up, with its gap.</summary>
    public Place content = null!;

    /// <summary>Whether it is a row; otherwise it is a column.</summary>
    public bool horizontal = true;

    private bool m_drag;
    private double m_dragTime;
    private float m_contentPos;
    private float _pressedAt;
    private float _travel;
    private float _lastMove;

    /// <summary>The number of the child that is in the middle or on its way there.</summary>
    public int currentPage { get; protected set; }

    /// <summary>The child that was last chosen for the middle.</summary>
    public SceneObject? CenterItem { get; protected set; }

    /// <summary>How far the content is from its rest.</summary>
    public float Position
    {
        get => SpotOf(content.Object);
        protected set => content.Transform.LocalPosition = Axis * value;
    }

    /// <summary>Where the content is meant to come to rest.</summary>
    protected float m_end { get; set; }

    /// <summary>Whether the content glides there.</summary>
    protected bool _enableUpdate { get; set; }

    /// <summary>The share of the rest of the way that a frame of gliding covers.</summary>
    protected abstract float Damping { get; }

    /// <summary>Whether a drag may begin.</summary>
    protected virtual bool TakesDrags => true;

    /// <summary>Whether a glide goes on under a finger.</summary>
    protected virtual bool GlidesWhileHeld => false;

    /// <summary>The length of the view itself.</summary>
    protected float ViewLength => LengthOf(Object);

    /// <summary>The content's children, in the order in which they are painted.</summary>
    protected SceneObject[] Children => content.Object.Children.ToArray();

    private Vector3 Axis => horizontal ? Vector3.UnitX : Vector3.UnitY;

    /// <summary>The first child that has a number, or none.</summary>
    public SceneObject? FindItemByIndex(int index) => Children.FirstOrDefault(child => IndexOf(child) == index);

    /// <summary>The number that a child has as a page; none for one that is no page.</summary>
    protected abstract int? IndexOf(SceneObject child);

    /// <summary>Chooses where to go after a finger has left.</summary>
    protected abstract void Settle(in Drag drag);

    /// <summary>Gives the children the scale that suits where they are.</summary>
    protected virtual void Scale()
    {
    }

    /// <summary>The content has come to rest.</summary>
    protected virtual void Arrived()
    {
    }

    /// <summary>Where the middle of a child is in the content.</summary>
    protected float SpotOf(SceneObject child) => Vector3.Dot(child.Transform.LocalPosition, Axis);

    /// <summary>Puts the middle of a child so far behind the first, which is to the right or below.</summary>
    protected void Put(SceneObject child, float behind)
    {
        Place place = child.GetOrAdd<Place>();
        (place.At, place.Pivot, place.X, place.Y) = (new Anchor(0, 0), null, default, default);
        child.Transform.LocalPosition = Axis * (horizontal ? behind : -behind);
    }

    /// <summary>Lines the active children up by their numbers, with the first in the middle.</summary>
    protected void LineUp()
    {
        Canvas.Of(Object)?.LayOut();
        float? end = null;
        foreach (SceneObject child in Children.Where(child => child.Active).OrderBy(IndexOf))
        {
            float half = LengthOf(child) / 2;
            float middle = end + content.Gap + half ?? 0;
            Put(child, middle);
            end = middle + half;
        }

        Position = m_end = 0;
    }

    /// <summary>Brings a child to the middle, gliding or at once.</summary>
    protected void Centre(SceneObject child, bool anim)
    {
        (CenterItem, m_end, _enableUpdate) = (child, -SpotOf(child), anim);
        if (!anim)
        {
            Position = m_end;
            Scale();
        }
    }

    /// <summary>
    /// Heads for the active child nearest to where a drag would carry. A weight below 1 makes the others seem nearer to
    /// the one that it began on. Answers the child, unless it is the current one and in place already.
    /// </summary>
    protected SceneObject? HeadForNearest(in Drag drag, float weight = 1)
    {
        float from = m_end;
        float carried = drag.LastMove + drag.ContentTravel;
        float aim = drag.Seconds < FlickSeconds ? from + (2 * carried)
            : MathF.Abs(drag.LastMove) > Moving ? from + carried
            : Position;
        if (Children.Where(child => child.Active)
            .MinBy(child => MathF.Abs((weight * (SpotOf(child) + from)) + aim - from)) is not { } nearest)
        {
            Position = from;
            return null;
        }

        (CenterItem, m_end) = (nearest, -SpotOf(nearest));
        if (MathF.Abs(m_end - Position) <= Near && m_end == from)
        {
            return null;
        }

        _enableUpdate = true;
        currentPage = IndexOf(nearest) ?? currentPage;
        return nearest;
    }

    /// <summary>Scales the children along a sine by their distance from the middle, the largest painted last.</summary>
    /// <param name="span">At how many of its own lengths from the middle a child would vanish.</param>
    /// <param name="reach">From how far out on a child has the smallest scale.</param>
    /// <param name="largest">The factor of the sine.</param>
    /// <param name="smallest">The scale of those beyond the reach.</param>
    protected void ScaleBySine(float span, float reach, float largest, float smallest)
    {
        Canvas.Of(Object)?.LayOut();
        for (int i = 0; i < content.Object.Children.Length; i++)
        {
            SceneObject child = content.Object.Children[i];
            float away = MathF.Abs(SpotOf(child) + Position);
            float vanishing = span * LengthOf(child);
            float scale = away > reach ? smallest
                : vanishing > 0 ? MathF.Abs(MathF.Sin(1 - (away / vanishing)) * largest)
                : 0;
            child.Transform.LocalScale = new Vector3(scale, scale, 1);
            int rank = i;
            while (rank > 0 && content.Object.Children[rank - 1].Transform.LocalScale.X > scale)
            {
                rank--;
            }

            if (rank != i)
            {
                child.SiblingIndex = rank;
            }
        }
    }

    /// <summary>Takes the content out of the finger's hold, and has it glide to its rest.</summary>
    protected void DropDrag() => (m_drag, _enableUpdate) = (false, _enableUpdate || m_drag);

    /// <summary>Ends the drag, if there is one.</summary>
    protected void EndDrag()
    {
        if (m_drag)
        {
            m_drag = false;
            Settle(new Drag((float)(Time.Real - m_dragTime), _travel, _lastMove, Position - m_contentPos));
        }
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        content.At = new Anchor(0, 0);
        Get<Place>()?.Clips = true;
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.TakesDrags = true;
        touch.Pressed.Add(BeginDrag);
        touch.Dragged.Add(Pull);
        touch.Released.Add(_ =>
        {
            if (Input.Touches.Count <= 1)
            {
                EndDrag();
            }
        });
    }

    /// <inheritdoc/>
    protected override void OnLateFrame()
    {
        // Several fingers that left together have ended nothing yet.
        if (Input.Touches.Count == 0)
        {
            EndDrag();
        }

        if (_enableUpdate && (!m_drag || GlidesWhileHeld))
        {
            Glide();
        }
        else if (m_drag)
        {
            Scale();
        }
    }

    private float LengthOf(SceneObject thing)
    {
        Box box = thing.Get<Place>()?.Box ?? content.Box;
        return horizontal ? box.W : box.H;
    }

    private float Along(Vector2 point) => horizontal ? point.X : -point.Y;

    private void BeginDrag(Vector2 point)
    {
        if (IsRunning && TakesDrags && Input.Touches.Count <= 1)
        {
            (m_drag, m_dragTime, m_contentPos) = (true, Time.Real, Position);
            (_pressedAt, _travel, _lastMove) = (Along(point), 0, 0);
        }
    }

    private void Pull(Vector2 point)
    {
        if (m_drag && Input.Touches.Count <= 1)
        {
            float travel = Along(point) - _pressedAt;
            (_lastMove, _travel) = (travel - _travel, travel);
            Position = m_contentPos + travel;
        }
    }

    private void Glide()
    {
        _enableUpdate = MathF.Abs(m_end - Position) > Near;
        Position = _enableUpdate ? float.Lerp(Position, m_end, Damping) : m_end;
        if (!_enableUpdate)
        {
            Arrived();
        }

        Scale();
    }

    /// <summary>A drag that has ended.</summary>
    /// <param name="Seconds">How long it took.</param>
    /// <param name="Travel">How far the finger went.</param>
    /// <param name="LastMove">How far the finger went in its last frame.</param>
    /// <param name="ContentTravel">How far the content went.</param>
    protected readonly record struct Drag(float Seconds, float Travel, float LastMove, float ContentTravel);
}
