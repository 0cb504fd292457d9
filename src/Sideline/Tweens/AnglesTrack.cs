using System.Numerics;

namespace Sideline;

/// <summary>Turns a rotation to angles in degrees, which may be more than once around.</summary>
internal sealed class AnglesTrack(TweenAccess<Quaternion> property, Vector3 angles, bool isRelative, bool isFrom)
    : TweenTrack
{
    private Vector3 _from;
    private Vector3 _to;

    public override void Begin()
    {
        Vector3 now = Angles.Of(property.Get());
        Vector3 other = isRelative ? now + angles : angles;
        (_from, _to) = isFrom ? (other, now) : (now, other);
    }

    public override void Apply(float amount) => property.Set(Angles.ToRotation(_from + ((_to - _from) * amount)));
}
