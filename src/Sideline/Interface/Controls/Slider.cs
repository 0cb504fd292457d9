using System.Numerics;

namespace Sideline;

/// <summary>Sets a number by where a finger is between its left and right side, or by steps of the keyboard.</summary>
public sealed class Slider : Component
{
    private const float Steps = 20;

    private float _value;
    private float _min;
    private float _max = 1;

    /// <summary>What is filled up to the value.</summary>
    public Bar? Bar;

    /// <summary>What stands at the value; it lies in an object as wide as the slider.</summary>
    public Place? Knob;

    /// <summary>The value at the left side.</summary>
    public float Min { get => _min; set => Set(ref _min, value); }

    /// <summary>The value at the right side.</summary>
    public float Max { get => _max; set => Set(ref _max, value); }

    /// <summary>Whether the slider stops at whole numbers only.</summary>
    public bool Whole { get; set; }

    /// <summary>Tells the new value after every change.</summary>
    public Signal<float> Changed { get; } = new();

    /// <summary>The number, which stays between the ends once the slider is in a scene.</summary>
    public float Value
    {
        get => _value;
        set
        {
            float kept = IsRunning ? Keep(value) : value;
            if (kept != _value)
            {
                _value = kept;
                Show();
                if (IsRunning)
                {
                    Changed.Raise(kept);
                }
            }
        }
    }

    /// <summary>How far the knob is from the left side, from 0 to 1.</summary>
    public float Share => _max > _min ? Math.Clamp((_value - _min) / (_max - _min), 0, 1) : 0;

    /// <summary>What feels the fingers.</summary>
    public Touchable Touch { get; private set; } = null!;

    /// <inheritdoc/>
    protected internal override void OnCreated()
    {
        Touch = Object.GetOrAdd<Touchable>();
        Touch.TakesFocus = true;
        Touch.TakesDrags = true;
        Touch.Pressed.Add(Follow);
        Touch.Dragged.Add(Follow);
        Touch.Steered = Steer;
        _value = Keep(_value);
        Show();
    }

    private float Keep(float value)
    {
        float kept = float.IsNaN(value) ? _min : Math.Clamp(value, _min, Math.Max(_min, _max));
        return Whole ? MathF.Round(kept) : kept;
    }

    private void Set(ref float end, float value)
    {
        end = value;
        if (IsRunning)
        {
            Value = _value;
            Show();
        }
    }

    private void Follow(Vector2 point)
    {
        Box box = Touch.Box;
        if (box.W > 0)
        {
            Value = float.Lerp(_min, _max, Math.Clamp((point.X - box.X) / box.W, 0, 1));
        }
    }

    private bool Steer(Vector2 direction)
    {
        Value += direction.X * (Whole ? 1 : (_max - _min) / Steps);
        return direction.X != 0;
    }

    private void Show()
    {
        if (Bar != null)
        {
            Bar.Value = Share;
        }

        if (Knob != null)
        {
            Knob.X = new Extent(Share, -Share * (Knob.Width?.Units ?? 0));
        }
    }
}
