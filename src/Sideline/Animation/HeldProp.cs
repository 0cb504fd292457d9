using System.Numerics;

namespace Sideline;

/// <summary>
/// The part of a pose that tells where the prop is. It can be worked out alone, because a bouncing prop is asked for in
/// every frame and a whole pose costs ten times as much.
/// </summary>
/// <param name="Hips">Where the hips are, which carry trunk and arms.</param>
/// <param name="Place">Where the prop is.</param>
/// <param name="Control">How firmly it is held: 0 not at all, 1 fully.</param>
internal readonly record struct HeldProp(Vector3 Hips, Vector3 Place, float Control)
{
    /// <summary>
    /// How much of a body's movement reaches the prop: nothing on the floor, all of it at the hips and above.
    /// </summary>
    private float Follows => Math.Clamp(Place.Y / Hips.Y, 0, 1);

    /// <summary>A motion without a prop has no opinion on where it is, so it must not pull it along.</summary>
    public HeldProp BlendTo(HeldProp other, float amount)
    {
        float mine = Control * (1 - amount);
        float theirs = other.Control * amount;
        float share = mine + theirs > 1e-4f ? theirs / (mine + theirs) : amount;
        return new HeldProp(
            Vector3.Lerp(Hips, other.Hips, amount), Vector3.Lerp(Place, other.Place, share), mine + theirs);
    }

    /// <summary>The prop's place with the trunk and arms unchanged and the hips moved.</summary>
    public HeldProp CarriedBy(Vector3 hips) => new(hips, Place + (hips - Hips) * Follows, Control);

    /// <summary>
    /// The prop's place after the body leans from the hips; a bouncing prop must still meet the floor.
    /// </summary>
    public HeldProp Lean(Quaternion lean)
        => this with { Place = Vector3.Lerp(Place, Hips + Vector3.Transform(Place - Hips, lean), Follows) };
}
