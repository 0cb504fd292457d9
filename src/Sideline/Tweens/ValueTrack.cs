/*
 * Begin fixes both ends from the property's value at that moment, and Apply then writes mixtures
 * of them without reading the property again.
 */
namespace Sideline;

/// <summary>Moves a property between two values.</summary>
internal sealed class ValueTrack<T>(
    TweenAccess<T> property, T value, bool isRelative, bool isFrom, Func<T, T, float, T> mix, Func<T, T, T> add)
        : TweenTrack
{
    private T _from = default!;
    private T _to = default!;

    public override void Begin()
    {
        // With 10 now and a relative value of 3, a tween runs from 10 to 13, or from 13 to 10 if
        // isFrom is set.
        T now = property.Get();
        T other = isRelative ? add(now, value) : value;
        (_from, _to) = isFrom ? (other, now) : (now, other);
    }

    public override void Apply(float amount) => property.Set(mix(_from, _to, amount));
}
