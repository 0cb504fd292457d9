using System.Numerics;

namespace Sideline;

/// <summary>
/// Plays the short motions of an object of the interface, each by its name. At rest it costs nothing.
/// </summary>
public sealed class Acts : Component
{
    private const float LeaveSeconds = 0.14f;

    private readonly List<(Act Act, float Age)> _playing = [];

    /// <summary>The acts that can be played on this object.</summary>
    public List<Act> List { get; set; } = [];

    /// <summary>The name of the act that plays whenever the object is shown, or nothing.</summary>
    public string Opening { get; set; } = "";

    /// <summary>A motion that goes away again has gone.</summary>
    public Signal Gone { get; } = new();

    /// <summary>Plays a motion from its start, in place of the one on its layer.</summary>
    public void Play(string name)
    {
        foreach (Act act in List)
        {
            if (act.Name == name)
            {
                Rest(act.Layer);
                _playing.Add((act, 0));
                if (act.Tint is { } tint && Get<DrawingView>() is { } image)
                {
                    image.Tint = tint;
                }

                Show();
                return;
            }
        }

        Log.WarnOnce($"\"{Object.Name}\" has no motion \"{name}\".");
    }

    /// <summary>Ends the motion on a layer.</summary>
    public void Rest(int layer)
    {
        for (int i = _playing.Count - 1; i >= 0; i--)
        {
            if (_playing[i].Act.Layer == layer)
            {
                _playing.RemoveAt(i);
                Show();
            }
        }
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        if (Opening.Length > 0)
        {
            Play(Opening);
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        _playing.Clear();
        Show();
    }

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        if (_playing.Count == 0)
        {
            return;
        }

        bool isGone = false;
        for (int i = _playing.Count - 1; i >= 0; i--)
        {
            (Act act, float age) = _playing[i];
            float end = act.Stay > 0 ? act.Seconds + act.Stay + LeaveSeconds : act.Seconds;
            isGone |= act.Stay > 0 && age < end && age + Engine.Clock.Delta >= end;
            if (act.Stay > 0 || age < end)
            {
                // What has gone stays away until something else is played.
                _playing[i] = (act, Math.Min(age + Engine.Clock.Delta, end));
            }
            else
            {
                _playing.RemoveAt(i);
            }
        }

        Show();
        if (isGone)
        {
            Gone.Raise();
        }
    }

    private void Show()
    {
        if (Get<Place>() is not { } place)
        {
            return;
        }

        Vector2 shift = Vector2.Zero;
        Vector2 scale = Vector2.One;
        float opacity = 1;
        foreach ((Act act, float age) in _playing)
        {
            float part = act.Seconds > 0 ? Easing.At(act.Ease, age / act.Seconds) : 1;
            shift += act.FromShift * (1 - part);
            scale *= Vector2.Lerp(act.FromScale, Vector2.One, part);
            opacity *= float.Lerp(act.FromOpacity, 1, Math.Clamp(part, 0, 1));
            if (act.Stay > 0)
            {
                opacity *= Math.Clamp(1 - ((age - act.Seconds - act.Stay) / LeaveSeconds), 0, 1);
            }
        }

        (place.Shift, place.Scale, place.Opacity) = (shift, scale, opacity);
    }
}
