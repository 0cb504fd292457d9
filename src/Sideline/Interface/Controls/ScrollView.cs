using System.Numerics;

namespace Sideline;

/// <summary>
/// Shows a part of something larger, which fingers and the wheel move. It glides on when it is let go, and comes back
/// when it was pulled too far.
/// </summary>
public sealed class ScrollView : Component
{
    private const float WheelStep = 60;
    private const float Stiffness = 12;
    private const float Slowest = 4;

    private Vector2 _offset;
    private Vector2 _last;
    private double _lastTime;

    /// <summary>
    /// The place that scrolls. It is measured from the top left, and everything in it can be reached.
    /// </summary>
    public Place? Content;

    /// <summary>Whether the content scrolls sideways.</summary>
    public bool Across { get; set; }

    /// <summary>Whether the content scrolls up and down.</summary>
    public bool Down { get; set; } = true;

    /// <summary>What is left of the speed after a second of gliding.</summary>
    public float Inertia { get; set; } = 0.135f;

    /// <summary>Tells how far the content has moved.</summary>
    public Signal<Vector2> Moved { get; } = new();

    /// <summary>What feels the fingers.</summary>
    public Touchable Touch { get; private set; } = null!;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>How much of the content is hidden above and to the left.</summary>
    public Vector2 Offset
    {
        get => _offset;
        set
        {
            Vector2 allowed = new(Across ? value.X : 0, Down ? value.Y : 0);
            if (allowed != _offset)
            {
                _offset = allowed;
                if (Content != null)
                {
                    (Content.X, Content.Y) = (new Extent(0, -allowed.X), new Extent(0, -allowed.Y));
                }

                Moved.Raise(allowed);
            }
        }
    }

    /// <summary>Whether the wheel is its: not while a window lies between it and the pointer.</summary>
    public bool IsBelowPointer
        => Engine.Drawables.ControlAt(Engine.Input.Pointer).Control?.Object.GetInParents<ScrollView>() == this;

    /// <summary>The farthest offset that shows no empty room.</summary>
    public Vector2 Limit
    {
        get
        {
            if (Content == null)
            {
                return Vector2.Zero;
            }

            Canvas.Of(Object)?.LayOut();
            Box content = Content.Box;
            Vector2 end = new(content.Right, content.Bottom);
            foreach (SceneObject child in Content.Object.Children)
            {
                if (child.ActiveInScene && child.Get<Place>() is { } place)
                {
                    end = Vector2.Max(end, new Vector2(place.Box.Right, place.Box.Bottom) + new Vector2(Content.Pad));
                }
            }

            Box view = Touch.Box;
            return Vector2.Max(Vector2.Zero, end - new Vector2(content.X + view.W, content.Y + view.H));
        }
    }

    /// <summary>Moves just so far that something inside can be seen.</summary>
    public void Reveal(Box box)
    {
        Box view = Touch.Box;
        Vector2 before = Vector2.Min(Vector2.Zero, new Vector2(box.X - view.X, box.Y - view.Y));
        Vector2 after = Vector2.Max(Vector2.Zero, new Vector2(box.Right - view.Right, box.Bottom - view.Bottom));
        Velocity = Vector2.Zero;
        Offset = Vector2.Clamp(_offset + before + after, Vector2.Zero, Limit);
    }

    /// <summary>Whether a direction still shows more than a margin.</summary>
    internal bool GoesOn(Vector2 way)
        => (way.X == 0 ? Down : Across)
            && Vector2.Dot(way, (way.X + way.Y > 0 ? Limit : Vector2.Zero) - _offset) > Touchable.Slop;

    /// <summary>Moves on by some units, as far as there is something to see.</summary>
    internal void Turn(Vector2 way)
    {
        Velocity = Vector2.Zero;
        Offset = Vector2.Clamp(_offset + way, Vector2.Zero, Limit);
    }

    /// <inheritdoc/>
    protected internal override void OnCreated()
    {
        Touch = Object.GetOrAdd<Touchable>();
        Touch.TakesDrags = true;
        Touch.Pressed.Add(Grip);
        Touch.Dragged.Add(Pull);
        if (Get<Place>() is { } place)
        {
            place.Clips = true;
        }
    }

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        float wheel = Engine.Input.Wheel;
        if (wheel != 0 && IsBelowPointer)
        {
            Turn((Down ? Vector2.UnitY : Vector2.UnitX) * -wheel * WheelStep);
        }

        if (!Touch.IsHeld && (Velocity != Vector2.Zero || _offset != Vector2.Zero))
        {
            Glide((float)Engine.Clock.RealDelta);
        }
    }

    private void Grip(Vector2 point)
    {
        Velocity = Vector2.Zero;
        (_last, _lastTime) = (point, Engine.Clock.Real);
    }

    private void Pull(Vector2 point)
    {
        float seconds = (float)(Engine.Clock.Real - _lastTime);
        if (seconds <= 0 || !IsRunning)
        {
            _last = IsRunning ? _last : point;
            return;
        }

        Vector2 moved = _last - point;
        Vector2 outside = _offset - Vector2.Clamp(_offset, Vector2.Zero, Limit);
        // Beyond the ends it follows half as far, which feels like a spring.
        moved *= new Vector2(outside.X * moved.X > 0 ? 0.5f : 1, outside.Y * moved.Y > 0 ? 0.5f : 1);
        Offset = _offset + moved;
        Velocity = Vector2.Lerp(Velocity, moved / seconds, 0.5f);
        (_last, _lastTime) = (point, Engine.Clock.Real);
    }

    private void Glide(float seconds)
    {
        Vector2 next = _offset + (Velocity * seconds);
        Vector2 inside = Vector2.Clamp(next, Vector2.Zero, Limit);
        if (next != inside)
        {
            Velocity = Vector2.Zero;
            next = Vector2.Lerp(next, inside, 1 - MathF.Exp(-Stiffness * seconds));
            next = Vector2.Distance(next, inside) < 0.5f ? inside : next;
        }

        Velocity *= MathF.Pow(Inertia, seconds);
        Velocity = Velocity.Length() < Slowest ? Vector2.Zero : Velocity;
        Offset = next;
    }
}
