/*
 * Turns a row's steps into input for any player. The user's go through the engine's keys and
 * stick, and the others' are written into their CharacterInput. Press notes when a button is due
 * up, and ReleaseButtons, called as frames end, lets go of those that are due. A player whose
 * server flag is off gets no input here.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <content>The user's keys and stick, and the same for the others straight into their input.</content>
public sealed partial class Rehearsal
{
    private readonly Dictionary<(Who Who, Key Button), float> _heldUntil = [];

    public void Press(Who who, Key button, double seconds)
    {
        // Half a frame is taken off so that rounding in the clock cannot cost an extra frame: a
        // press of three frames is due at 2.5 and ends at the third, even if that reads 2.999.
        // Pressing again replaces the time.
        _heldUntil[(who, button)] = Now + (float)(seconds - (FrameTime / 2));
        Set(who, button, true);
    }

    /// <summary>Tilts a player's stick toward a direction on the court; none lets it go.</summary>
    public void Steer(Who who, Vector3 direction)
    {
        direction = VectorEx.Normalize(direction.YZero());
        if (!this[who].server)
        {
            return;
        }

        if (this[who] != Character.user)
        {
            this[who].input.move = direction;
            return;
        }

        Match.Tilt(direction);
    }

    private void ReleaseButtons()
    {
        // Copied to a list first, because the loop removes entries from the dictionary the query
        // reads.
        foreach ((Who who, Key button) in _heldUntil.Where(held => held.Value <= Now).Select(held => held.Key).ToList())
        {
            _heldUntil.Remove((who, button));
            Set(who, button, false);
        }
    }

    private void Set(Who who, Key button, bool isDown)
    {
        // Told before the check, so the story also shows presses that this machine does not carry
        // out.
        Tell($"{who} {(isDown ? "presses" : "lets go of")} {button}");
        if (!this[who].server)
        {
            return;
        }

        if (this[who] != Character.user)
        {
            Feed(this[who].input, button, isDown);
        }
        else if (isDown)
        {
            Match.Engine.Input.Press(button);
        }
        else
        {
            Match.Engine.Input.Release(button);
        }
    }

    private static void Feed(CharacterInput input, Key button, bool isDown)
    {
        (Action<bool> Write, Action<bool> Changed, Action Pressed) way = button switch
        {
            HeadlessMatch.Shoot => (down => input.circle = down, input.OnCircleInputChaged, input.OnCircleInput),
            HeadlessMatch.Pass => (down => input.cross = down, input.OnCrossInputChanged, input.OnCrossInput),
            HeadlessMatch.Drive
                => (down => input.rectangle = down, input.OnRectangleInputChanged, input.OnRectangleInput),
            HeadlessMatch.Defend
                => (down => input.triangle = down, input.OnTriangleInputChanged, input.OnTriangleInput),
            HeadlessMatch.Special => (down => input.vimor = down, input.OnVimorInputChanged, input.OnVimorInput),
            _ => throw new ArgumentException($"{button} is none of the five buttons.", nameof(button)),
        };
        // The flag is written before the handlers run, so they find the new value; a release has
        // no Pressed call.
        way.Write(isDown);
        way.Changed(isDown);
        if (isDown)
        {
            way.Pressed();
        }
    }
}
