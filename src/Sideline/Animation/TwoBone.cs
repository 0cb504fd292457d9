using System.Numerics;

namespace Sideline;

/// <summary>The triangle made by a limb's two bones and the line from its root to its end.</summary>
public static class TwoBone
{
    /// <summary>Neither fully straight nor fully folded: both make the hinge direction undefined.</summary>
    public static float ClampReach(float distance, float upper, float lower) =>
        Math.Clamp(distance, MathF.Abs(upper - lower) + 0.02f, (upper + lower) * 0.999f);

    /// <summary>How far the hinge must bend (0 = straight) for the limb to span <paramref name="reach"/>.</summary>
    public static float BendFor(float reach, float upper, float lower)
    {
        float cosine = (reach * reach - upper * upper - lower * lower) / (2 * upper * lower);
        return MathF.Acos(Math.Clamp(cosine, -1, 1));
    }

    /// <summary>Places knee or elbow on the side of <paramref name="pole"/>, a direction, not a point.</summary>
    /// <returns>
    /// Also the axis the limb bends around. Do not derive it from the pole itself: where the pole runs along the
    /// limb, that axis flips over and twists the upper bone by half a turn.
    /// </returns>
    public static (Vector3 Middle, Vector3 End, Vector3 Hinge) Place(
        Vector3 root, Vector3 goal, float upper, float lower, Vector3 pole)
    {
        float reach = ClampReach((goal - root).Length(), upper, lower);
        Vector3 direction = Vector3.Normalize(goal - root);
        float along = (reach * reach + upper * upper - lower * lower) / (2 * reach);
        float aside = MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
        Vector3 sideways = Vector3.Normalize(pole - direction * Vector3.Dot(pole, direction));
        return (
            root + direction * along + sideways * aside,
            root + direction * reach,
            Vector3.Cross(sideways, direction));
    }
}
