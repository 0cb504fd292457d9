using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>A smooth value over time through any number of keys; 0 without any.</summary>
[TemplateRecord]
public sealed class Curve
{
    /// <summary>The keys in the order of their times.</summary>
    public List<CurveKey> Keys = [];

    /// <summary>How the curve goes on before its first key.</summary>
    public CurveEnd Before;

    /// <summary>How the curve goes on after its last key.</summary>
    public CurveEnd After;

    /// <summary>Begins with these keys, given in the order of their times.</summary>
    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        Keys.AddRange(keys);
    }

    /// <summary>Begins without keys.</summary>
    public Curve()
    {
    }

    /// <summary>How many keys the curve has.</summary>
    public int Count => Keys.Count;

    /// <summary>The time of the last key; 0 without any.</summary>
    public float Duration => Keys.Count == 0 ? 0 : Keys[^1].Time;

    /// <summary>A straight line between two points.</summary>
    public static Curve Line(float fromTime, float fromValue, float toTime, float toValue)
    {
        Curve line = new();
        line.Add(fromTime, fromValue);
        line.Add(toTime, toValue);
        return line;
    }

    /// <summary>
    /// Adds a key through which the curve runs smoothly, and answers its place; -1 when there is one at this time.
    /// </summary>
    public int Add(float time, float value)
    {
        int index = Keys.Count;
        while (index > 0 && Keys[index - 1].Time >= time)
        {
            index--;
        }

        if (index < Keys.Count && Keys[index].Time == time)
        {
            return -1;
        }

        Keys.Insert(index, new CurveKey(time, value));
        for (int i = Math.Max(0, index - 1); i <= Math.Min(index + 1, Keys.Count - 1); i++)
        {
            float slope = SlopeAcross(i);
            Keys[i] = Keys[i] with { In = slope, Out = slope };
        }

        return index;
    }

    /// <summary>The value at a time.</summary>
    public float At(float time)
    {
        ReadOnlySpan<CurveKey> keys = CollectionsMarshal.AsSpan(Keys);
        if (keys.Length == 0)
        {
            return 0;
        }

        float first = keys[0].Time;
        float last = keys[^1].Time;
        if (time < first)
        {
            time = Fold(time, first, last, Before);
        }
        else if (time > last)
        {
            time = Fold(time, first, last, After);
        }

        int next = NextAfter(keys, time);
        return next == 0 ? keys[0].Value
            : next == keys.Length ? keys[^1].Value
            : Between(keys[next - 1], keys[next], time);
    }

    private static float Fold(float time, float first, float last, CurveEnd end)
    {
        float length = last - first;
        if (end == CurveEnd.Hold || length <= 0)
        {
            return Math.Clamp(time, first, last);
        }

        float rounds = (time - first) / length;
        float whole = MathF.Floor(rounds);
        float part = rounds - whole;
        bool isBackward = end == CurveEnd.Mirror && whole % 2 != 0;
        return first + ((isBackward ? 1 - part : part) * length);
    }

    private static int NextAfter(ReadOnlySpan<CurveKey> keys, float time)
    {
        int low = 0;
        int high = keys.Length;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (keys[middle].Time <= time)
            {
                low = middle + 1;
            }
            else
            {
                high = middle;
            }
        }

        return low;
    }

    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        if (float.IsInfinity(from.Out) || float.IsInfinity(to.In))
        {
            return from.Value;
        }

        float length = to.Time - from.Time;
        float t = (time - from.Time) / length;
        float t2 = t * t;
        float t3 = t2 * t;
        float toWeight = (3 * t2) - (2 * t3);
        return ((1 - toWeight) * from.Value)
            + (toWeight * to.Value)
            + ((t3 - (2 * t2) + t) * length * from.Out)
            + ((t3 - t2) * length * to.In);
    }

    private float SlopeAcross(int index)
    {
        CurveKey before = Keys[Math.Max(0, index - 1)];
        CurveKey after = Keys[Math.Min(index + 1, Keys.Count - 1)];
        return after.Time > before.Time ? (after.Value - before.Value) / (after.Time - before.Time) : 0;
    }
}
