using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Draws on the floor where an action may start, by asking the action itself, so that the two never differ.
/// </summary>
public static class AreaZone
{
    private const int Spokes = 180;

    /// <summary>
    /// Metres between two places that are asked for along a spoke, before the border is looked for closely.
    /// </summary>
    private const float Stride = 0.4f;

    private const int Halvings = 5;
    private const float Reach = 13;
    private const float BorderWidth = 0.12f;

    /// <summary>Makes the zone of an action, hidden.</summary>
    public static SceneObject Draw(CharacterBehaviour action, SceneObject parent)
    {
        SceneObject zone = new($"{action.charBehavID}", parent) { Active = false };
        zone.Transform.Position = action.rim.Position.YZero();
        FloorPatch fill = zone.Add<FloorPatch>(patch => patch.Color = Color.Parse("#ffcb3a14"));
        FloorPatch border = zone.Add<FloorPatch>(patch => patch.Color = Color.Parse("#ffcb3ad0"));
        Spoke? last = Measure(action, 0);
        for (int i = 1; i <= Spokes; i++)
        {
            Spoke? next = Measure(action, i * 360f / Spokes);
            if (last is { } a && next is { } b)
            {
                fill.Corners.AddRange(a.At(a.Near), a.At(a.Far), b.At(b.Far), b.At(b.Near));
                border.Corners.AddRange(a.At(a.Far - BorderWidth), a.At(a.Far), b.At(b.Far), b.At(b.Far - BorderWidth));
                border.Corners.AddRange(
                    a.At(a.Near), a.At(a.Near + BorderWidth), b.At(b.Near + BorderWidth), b.At(b.Near));
            }

            last = next;
        }

        return zone;
    }

    /// <summary>The first stretch of the area that lies in a direction from the rim, if there is any.</summary>
    private static Spoke? Measure(CharacterBehaviour action, float yaw)
    {
        Vector3 way = VectorEx.FromYaw(yaw);
        Vector3 centre = action.rim.Position.YZero();
        BoxCollider court = Stage.Current.characterMovableArea;
        float near = Stride / 2;
        while (near < Reach && !Holds(near))
        {
            near += Stride;
        }

        if (near >= Reach)
        {
            return null;
        }

        float far = near;
        while (Holds(far + Stride))
        {
            far += Stride;
        }

        return new Spoke(way, Border(near, MathF.Max(0, near - Stride)), Border(far, far + Stride));

        bool Holds(float distance)
        {
            Vector3 place = centre + (way * distance);
            Vector3 offset = Vector3.Abs(place - court.Transform.ToWorld(court.Center));
            return offset.X <= court.Size.X / 2 && offset.Z <= court.Size.Z / 2 && action.IsWithinCorrectArea(place);
        }

        float Border(float inside, float outside)
        {
            for (int i = 0; i < Halvings; i++)
            {
                float middle = (inside + outside) / 2;
                (inside, outside) = Holds(middle) ? (middle, outside) : (inside, middle);
            }

            return inside;
        }
    }

    private readonly record struct Spoke(Vector3 Way, float Near, float Far)
    {
        public Vector3 At(float distance) => Way * distance;
    }
}
