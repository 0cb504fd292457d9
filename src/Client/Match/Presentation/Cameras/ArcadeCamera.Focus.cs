using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>For a short while the camera can turn to the player, and back.</content>
public partial class ArcadeCamera
{
    private const float WidestFocus = 30;

    /// <summary>How long each half of a focus takes: turning to the player, and turning back.</summary>
    public float focusDuration = 2;

    private static readonly Vector3 s_focusMiddle = new(0, -0.5f, 0.9f);

    private Quaternion originalFocus = Quaternion.Identity;
    private bool focusChar;
    private float elapsed;

    /// <summary>Turns to the player for a moment.</summary>
    public void FocusChar()
    {
        if (!Use)
        {
            return;
        }

        if (focusChar)
        {
            StopFocusChar();
        }
        else
        {
            originalFocus = Transform.Rotation;
            elapsed = 0;
        }

        focusChar = true;
    }

    public void StopFocusChar()
    {
        Transform.LocalRotation = Quaternion.Identity;
        focusChar = false;
        elapsed = 0;
    }

    private void TurnToFocus(Character target)
    {
        float before = elapsed;
        elapsed += Time.Delta;
        if (before < focusDuration)
        {
            // The camera only nods, and keeps the heading of its rig.
            Quaternion heading = Angles.Along(Pivot.Forward.YZero());
            Vector3 toTarget = Vector3.Transform(target.position - Transform.Position, Quaternion.Conjugate(heading));
            Vector3 view = new(0, toTarget.Y + 1, toTarget.Z);
            if (AngleBetween(s_focusMiddle, view) < WidestFocus)
            {
                Transform.Rotation = Quaternion.Slerp(
                    Transform.Rotation, heading * Angles.Along(view), MathF.Min(1, elapsed / focusDuration));
            }
        }
        else if (before < 2 * focusDuration)
        {
            Transform.Rotation = Quaternion.Slerp(
                Transform.Rotation, originalFocus, MathF.Min(1, (elapsed - focusDuration) / focusDuration));
        }
        else
        {
            StopFocusChar();
        }
    }

    private static float AngleBetween(Vector3 one, Vector3 other) => float.RadiansToDegrees(MathF.Acos(
        Math.Clamp(Vector3.Dot(Vector3.Normalize(one), Vector3.Normalize(other)), -1, 1)));
}
