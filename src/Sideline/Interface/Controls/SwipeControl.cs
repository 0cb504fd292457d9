using System.Numerics;

namespace Sideline;

/// <summary>
/// Turns sideways drags on its object into a whole number, and into a value that follows the finger and settles on
/// that number.
/// </summary>
public sealed class SwipeControl : Component
{
    private const float Stiffness = 10;

    /// <summary>For how many seconds a swipe is thought to go on after the finger has left.</summary>
    private const float Swing = 0.15f;

    /// <summary>The share of the area's width at each side that counts as its edge.</summary>
    private const float Edge = 0.25f;

    /// <summary>Whether somebody else calls <see cref="Setup"/>.</summary>
    public bool skipAutoSetup;

    /// <summary>Whether a click near a side of the area goes one step that way.</summary>
    public bool clickEdgeToSwitch = true;

    /// <summary>The highest number; the lowest is 0.</summary>
    public int maxValue;

    /// <summary>The number that was chosen last.</summary>
    public int currentValue;

    /// <summary>The number that <see cref="Setup"/> begins with.</summary>
    public int startValue;

    /// <summary>The pixels of a drag that make one step.</summary>
    public float partWidth = 200;

    /// <summary>The steps a second that it settles with at most.</summary>
    public float maxSpeed = 10;

    /// <summary>The number with its fraction, as it is shown.</summary>
    public float smoothValue;

    private Box? _area;
    private float? _lastX;
    private float _speed;
    private bool _hasMoved;

    private Box Area => _area ?? new Box(0, 0, Screen.Width, Screen.Height);

    /// <summary>Says where on the screen a drag may begin, in pixels.</summary>
    public void SetMouseRect(Box area) => _area = area;

    /// <summary>Stands on the number to begin with.</summary>
    public void Setup() => smoothValue = currentValue = Allowed(startValue);

    /// <inheritdoc/>
    protected internal override void OnCreated()
    {
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.TakesDrags = true;
        touch.Pressed.Add(point => Grip(PixelOf(point)));
        touch.Dragged.Add(point => Pull(PixelOf(point).X));
        touch.Released.Add(_ => LetGo());
    }

    /// <inheritdoc/>
    protected internal override void OnStart()
    {
        if (!skipAutoSetup)
        {
            Setup();
        }
    }

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        if (_lastX is null)
        {
            float way = currentValue - smoothValue;
            float most = maxSpeed * Time.RealDelta;
            float step = Math.Clamp(way * (1 - MathF.Exp(-Stiffness * Time.RealDelta)), -most, most);
            smoothValue = MathF.Abs(way) < 0.002f ? currentValue : smoothValue + step;
        }
    }

    private Vector2 PixelOf(Vector2 point) => point * (Canvas.Of(Object)?.PixelsPerUnit ?? 1);

    private int Allowed(float value) => Math.Max(Math.Min((int)MathF.Round(value), maxValue), 0);

    private void Grip(Vector2 pixel)
        => (_lastX, _speed, _hasMoved) = (IsRunning && partWidth > 0 && Area.Holds(pixel) ? pixel.X : null, 0, false);

    private void Pull(float x)
    {
        if (_lastX is { } last && Time.RealDelta > 0)
        {
            float steps = (last - x) / partWidth;
            smoothValue = Math.Clamp(smoothValue + steps, -0.5f, maxValue + 0.5f);
            _speed = float.Lerp(_speed, steps / Time.RealDelta, 0.5f);
            _hasMoved |= steps != 0;
            _lastX = x;
        }
    }

    private void LetGo()
    {
        if (_lastX is not { } x)
        {
            return;
        }

        _lastX = null;
        if (_hasMoved)
        {
            currentValue = Allowed(smoothValue + (Math.Clamp(_speed, -maxSpeed, maxSpeed) * Swing));
        }
        else if (clickEdgeToSwitch && MathF.Abs(x - Area.Centre.X) > Area.W * (0.5f - Edge))
        {
            currentValue = Allowed(currentValue + MathF.Sign(x - Area.Centre.X));
        }
    }
}
