using System.Numerics;

namespace Sideline;

/// <summary>
/// Plays the short motions of a widget or a plain object, each by its name or as the state of an
/// <see cref="Animator"/> here or above. At rest it costs nothing.
/// </summary>
public sealed class Acts : Component
{
    private readonly List<(Act Act, float Age)> _playing = [];
    private Stance _posed = Stance.Rest;
    private Stance _shown = Stance.Rest;
    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) _home;

    /// <summary>The acts that can be played on this object.</summary>
    public List<Act> List { get; set; } = [];

    /// <summary>The name of the act that plays whenever the object is shown, or nothing.</summary>
    public string Opening { get; set; } = "";

    /// <summary>A motion that goes away again has gone.</summary>
    public Signal Gone { get; } = new();

    /// <summary>Plays a motion from its start, in place of the one on its layer.</summary>
    public void Play(string name)
    {
        bool isKnown = false;
        foreach (Act act in List)
        {
            if (act.Name == name)
            {
                if (!isKnown)
                {
                    Rest(act.Layer);
                }

                isKnown = true;
                _playing.Add((act, 0));
                TakeTint(act);
            }
        }

        if (!isKnown)
        {
            Log.WarnOnce($"\"{Object.Name}\" has no motion \"{name}\".");
        }

        Show();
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

    /// <summary>How many seconds the acts of a name take; 0 without any.</summary>
    internal float LengthOf(string name)
    {
        float longest = 0;
        foreach (Act act in List)
        {
            longest = act.Name == name ? Math.Max(longest, act.Length) : longest;
        }

        return longest;
    }

    /// <summary>Shows the acts of a name at a moment that an animator counts; without any the object rests.</summary>
    internal void Pose(string? name, float seconds)
    {
        _posed = Stance.Rest;
        foreach (Act act in List)
        {
            if (act.Name == name)
            {
                _posed = _posed.With(act.At(seconds));
                TakeTint(act);
            }
        }

        Show();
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
            isGone |= act.Stay > 0 && age < act.Length && age + Engine.Clock.Delta >= act.Length;
            if (age < act.Length || act.Swings || act.At(age) != Stance.Rest)
            {
                // What has gone stays away until something else is played.
                _playing[i] = (act, age + Engine.Clock.Delta);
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

    private void TakeTint(Act act)
    {
        if (act.Tint is { } tint && Get<DrawingView>() is { } image)
        {
            image.Tint = tint;
        }
    }

    private void Show()
    {
        Stance stance = _posed;
        foreach ((Act act, float age) in _playing)
        {
            stance = stance.With(act.At(age));
        }

        if (stance == _shown)
        {
            return;
        }

        if (Get<Place>() is { } place)
        {
            (place.Shift, place.Scale, place.Opacity) = (stance.Shift, stance.Scale, stance.Opacity);
            place.Turn += stance.Turn.Z - _shown.Turn.Z;
        }
        else
        {
            Move(stance);
        }

        _shown = stance;
    }

    private void Move(in Stance stance)
    {
        if (_shown == Stance.Rest)
        {
            _home = (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale);
        }

        Transform.LocalPosition = _home.Position + stance.Offset;
        Transform.LocalRotation = _home.Rotation * Angles.ToRotation(stance.Turn);
        Transform.LocalScale = _home.Scale * new Vector3(stance.Scale, stance.Scale.X);
    }
}
