using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Hangs on a control that the learner is told to press, on a side where it covers no other one, and is seen while that
/// control does what he is told.
/// </summary>
public sealed class PointingHand : Component
{
    /// <summary>The hand, beside the middle of the control.</summary>
    public Place drawn = null!;

    /// <summary>The ways round the control in degrees, and the sizes. The smallest hand lies on the control itself.</summary>
    private static readonly float[] s_turns = [0, 45, -45, 90, -90, 135, -135, 180];
    private static readonly float[] s_sizes = [1, 0.7f, 0.3f];

    private readonly List<Label> _words = [];
    private Place _place = null!;
    private Place? _pointedAt;

    public bool IsSeen => drawn.Object.Active;

    protected override void OnCreated() => _place = Get<Place>()!;

    protected override void OnLateFrame()
    {
        drawn.Object.Active = IsAskedFor(Object.Parent!);
        if (Control() is not { } control)
        {
            // At anything else it hangs as the scene has it.
            (_place.Turn, _place.Scale, _pointedAt) = (0, Vector2.One, null);
        }
        else if (IsSeen)
        {
            GoWhereFree(control);
        }
    }

    /// <summary>While he is told, all of it is pointed at; then he has to be able to do it.</summary>
    private static bool IsAskedFor(SceneObject control)
        => GameManager.Current.state.behaviour == GameBehaviour.ID.MatchWaiting || control.Offers("INGAME_BUTTON_SHOOT");

    /// <summary>
    /// Whether another control, or a figure that stands beside this one, lies in part between two corners of the screen.
    /// </summary>
    private bool Covers(Place control, Vector2 min, Vector2 max)
    {
        (min, max) = (new(min.X, -max.Y), new(max.X, -min.Y));
        _words.Clear();
        control.Object.GetAllInChildren(_words);
        (Vector2 left, Vector2 right) = control.Corners();
        foreach (Label words in _words)
        {
            Place figure = words.Get<Place>()!;
            if (words.Text.Length > 0 && !Meets(figure, left, right) && Meets(figure, min, max))
            {
                return true;
            }
        }

        foreach (UIControl.ControlData each in UIControl.instance!.controls)
        {
            if (each.controlObject.OrNull() is { ActiveInScene: true } other && other != control.Object
                && Meets(other.Get<Place>()!, min, max))
            {
                return true;
            }
        }

        return false;
    }

    private static bool Meets(Place place, Vector2 min, Vector2 max)
    {
        (Vector2 low, Vector2 high) = place.Corners();
        return min.X < high.X && low.X < max.X && min.Y < high.Y && low.Y < max.Y;
    }

    /// <summary>The control on which it hangs, or on a part of it; none for anything else.</summary>
    private Place? Control()
    {
        foreach (UIControl.ControlData each in UIControl.instance?.controls ?? [])
        {
            if (each.controlObject.OrNull() is { } control && (control == Object.Parent || control == Object.Parent!.Parent))
            {
                return control.Get<Place>();
            }
        }

        return null;
    }

    private void GoWhereFree(Place control)
    {
        Canvas canvas = Canvas.Of(Object)!;
        canvas.LayOut();
        Vector2 screen = new(canvas.Box.W, canvas.Box.H);
        Vector2 middle = control.Box.Centre;
        Vector2 way = (drawn.Box.Centre - _place.Box.Centre) * new Vector2(MathF.Sign(Transform.LocalScale.X), 1);

        // It stays where it is as long as it can.
        if (control == _pointedAt && IsFree(_place.Turn, _place.Scale.X))
        {
            return;
        }

        _pointedAt = control;
        foreach (float size in s_sizes)
        {
            foreach (float turn in s_turns)
            {
                if (IsFree(turn, size))
                {
                    (_place.Turn, _place.Scale) = (turn, new Vector2(size));
                    return;
                }
            }
        }

        bool IsFree(float turn, float size)
        {
            size *= control.Transform.LocalScale.X;
            Vector2 hand = middle
                + Vector2.Transform(way * size, Matrix3x2.CreateRotation(float.DegreesToRadians(turn)));
            Vector2 half = new(drawn.Box.W * size / 2);
            (Vector2 min, Vector2 max) = (hand - half, hand + half);
            return Vector2.GreaterThanOrEqualAll(min, default) && Vector2.LessThanOrEqualAll(max, screen)
                && !Covers(control, min, max);
        }
    }
}
