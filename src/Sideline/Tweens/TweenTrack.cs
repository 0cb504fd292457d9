/*
 * Chooses how a property is moved from its type and the wished value. Of runs while the tween is
 * being made, so an unknown property or an unsupported type throws before the tween exists. The
 * tween later calls Begin once, before the first Apply, and a restart reuses what was noted then.
 * Plain values share one kind of track, which differs only in the mix and add functions handed to
 * it.
 */
using System.Numerics;
using System.Reflection;

namespace Sideline;

/// <summary>One thing that a tween changes.</summary>
internal abstract class TweenTrack
{
    /// <summary>Notes where the change begins and ends.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>Shows the change at an amount; 0 is its beginning, 1 its end, and it goes on beyond.</summary>
    public abstract void Apply(float amount);

    /// <summary>Finds the property of a target and how to move it.</summary>
    public static TweenTrack Of(object target, TweenTarget wish, bool isFrom)
    {
        PropertyInfo property = target.GetType().GetProperty(
            wish.Property, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase)
            ?? throw new ArgumentException($"{target.GetType().Name} has no property \"{wish.Property}\".");
        // The first matching arm wins, so routes and angles must stand before the general Vector3
        // and Quaternion arms, whose conversion would throw on them.
        return (property.PropertyType, wish.Value) switch
        {
            ({ } type, TweenRoute path) when type == typeof(Vector3)
                => new PathTrack(Access<Vector3>(target, property), path, wish.IsRelative, isFrom),
            ({ } type, Vector3 angles) when type == typeof(Quaternion)
                => new AnglesTrack(Access<Quaternion>(target, property), angles, wish.IsRelative, isFrom),
            ({ } type, _) when type == typeof(float)
                => Value<float>(static (from, to, amount) => from + ((to - from) * amount), static (a, b) => a + b),
            ({ } type, _) when type == typeof(Vector2)
                => Value<Vector2>(static (from, to, amount) => from + ((to - from) * amount), static (a, b) => a + b),
            ({ } type, _) when type == typeof(Vector3)
                => Value<Vector3>(static (from, to, amount) => from + ((to - from) * amount), static (a, b) => a + b),
            ({ } type, _) when type == typeof(Color) => Value<Color>(Mix, Sum),
            ({ } type, _) when type == typeof(Color?) => Value<Color?>(
                static (from, to, amount) => Mix(OrWhite(from), OrWhite(to), amount),
                static (a, b) => Sum(OrWhite(a), OrWhite(b))),
            ({ } type, _) when type == typeof(Quaternion) => Value<Quaternion>(Turn, static (a, b) => b * a),
            _ => throw new ArgumentException(
                $"A tween cannot move {target.GetType().Name}.{property.Name}, which is a {property.PropertyType.Name}."),
        };

        // A value already of the property's type is taken as it is; others are converted, so the
        // integer 3 can move a float. Values that cannot be converted throw here.
        ValueTrack<T> Value<T>(Func<T, T, float, T> mix, Func<T, T, T> add) => new(
            Access<T>(target, property),
            wish.Value is T value ? value : (T)Convert.ChangeType(wish.Value, typeof(T)),
            wish.IsRelative,
            isFrom,
            mix,
            add);
    }

    /// <summary>
    /// Delegates bound to the target spare each frame a reflection call and boxing. The property
    /// needs both a getter and a setter.
    /// </summary>
    private static TweenAccess<T> Access<T>(object target, PropertyInfo property) => new(
        property.GetMethod!.CreateDelegate<Func<T>>(target),
        property.SetMethod!.CreateDelegate<Action<T>>(target));

    /// <summary>Words and bars without a tint have their style's colours, which a tween cannot know.</summary>
    private static Color OrWhite(Color? tint) => tint ?? new Color(1, 1, 1, 1);

    private static Color Sum(Color a, Color b)
        => new(a.Red + b.Red, a.Green + b.Green, a.Blue + b.Blue, a.Alpha + b.Alpha);

    /// <summary>
    /// The amount is not clamped, because incremental loops pass 1: red from 0.2 to 0.4 at amount
    /// 1.5 gives 0.5.
    /// </summary>
    private static Color Mix(Color from, Color to, float amount) => new(
        from.Red + ((to.Red - from.Red) * amount),
        from.Green + ((to.Green - from.Green) * amount),
        from.Blue + ((to.Blue - from.Blue) * amount),
        from.Alpha + ((to.Alpha - from.Alpha) * amount));

    /// <summary>Turns about the one axis that leads from one rotation to the other, any number of times.</summary>
    private static Quaternion Turn(Quaternion from, Quaternion to, float amount)
    {
        // For unit rotations this is the turn that, applied after the first, yields the second.
        Quaternion turn = to * Quaternion.Conjugate(from);
        // A quaternion and its negative are the same rotation; a W of zero or more picks the
        // shorter arc, at most 180 degrees.
        turn = turn.W < 0 ? -turn : turn;
        Vector3 axis = new(turn.X, turn.Y, turn.Z);
        float sine = axis.Length();
        // The axis length is the sine of half the angle. Near zero the axis has no usable
        // direction and dividing would fail, so the end is returned. Otherwise the full angle is
        // scaled: 90 degrees at amount 0.5 turns 45, at 2 it turns 180.
        return sine < 1e-6f
            ? to
            : Quaternion.CreateFromAxisAngle(axis / sine, 2 * MathF.Atan2(sine, turn.W) * amount) * from;
    }
}
