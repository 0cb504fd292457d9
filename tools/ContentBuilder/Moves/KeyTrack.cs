namespace Sideline.ContentBuilder;

/// <summary>
/// Values over time through a few keys. The curve is a monotone cubic: it passes through every key and never
/// overshoots, so a hand keyed at two heights stays between them.
/// </summary>
internal sealed class KeyTrack
{
    private readonly record struct Key(float Time, float[] Values);

    private readonly List<Key> _keys = [];

    public IEnumerable<(float Time, float[] Values)> Keys => _keys.Select(key => (key.Time, key.Values));

    public float[] First => _keys[0].Values;

    public float[] Last => _keys[^1].Values;

    /// <summary>How fast the values change at the first and last key; without it they start and end at rest.</summary>
    public float[]? StartSpeed { get; init; }

    public float[]? EndSpeed { get; set; }

    public void Add(float time, float[] values)
    {
        int index = _keys.FindLastIndex(key => key.Time <= time) + 1;
        _keys.Insert(index, new Key(time, values));
    }

    public KeyTrack Hurry(float pace)
    {
        KeyTrack faster = new();
        faster._keys.AddRange(_keys.Select(key => key with { Time = key.Time / pace }));
        return faster;
    }

    /// <summary>
    /// The values at a time. The keys of a loop repeat after its period; without one the first and last key hold.
    /// </summary>
    public float[] At(float time, float period = 0)
    {
        if (_keys.Count == 1)
        {
            return _keys[0].Values;
        }

        if (period == 0 && time <= _keys[0].Time)
        {
            return First;
        }

        if (period == 0 && time >= _keys[^1].Time)
        {
            return Last;
        }

        int index = 0;
        while (KeyAt(index, period).Time > time)
        {
            index--;
        }

        while (KeyAt(index + 1, period).Time <= time)
        {
            index++;
        }

        return Interpolate(index, period, time);
    }

    private Key KeyAt(int index, float period)
    {
        if (period == 0)
        {
            return _keys[Math.Clamp(index, 0, _keys.Count - 1)];
        }

        int round = (int)MathF.Floor((float)index / _keys.Count);
        Key key = _keys[index - round * _keys.Count];
        return key with { Time = key.Time + round * period };
    }

    private float[] Interpolate(int index, float period, float time)
    {
        Key a = KeyAt(index, period);
        Key b = KeyAt(index + 1, period);
        float span = b.Time - a.Time;
        float t = (time - a.Time) / span;
        float t2 = t * t;
        float t3 = t2 * t;
        float[] result = new float[a.Values.Length];
        for (int i = 0; i < result.Length; i++)
        {
            result[i] = (2 * t3 - 3 * t2 + 1) * a.Values[i]
                + (t3 - 2 * t2 + t) * span * SpeedAt(index, period, i)
                + (3 * t2 - 2 * t3) * b.Values[i]
                + (t3 - t2) * span * SpeedAt(index + 1, period, i);
        }

        return result;
    }

    /// <summary>Flat at peaks and valleys, the harmonic mean of both sides elsewhere.</summary>
    private float SpeedAt(int index, float period, int channel)
    {
        if (period == 0 && index == 0 && StartSpeed is not null)
        {
            return StartSpeed[channel];
        }

        if (period == 0 && index == _keys.Count - 1 && EndSpeed is not null)
        {
            return EndSpeed[channel];
        }

        float before = Slope(KeyAt(index - 1, period), KeyAt(index, period), channel);
        float after = Slope(KeyAt(index, period), KeyAt(index + 1, period), channel);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    private static float Slope(in Key a, in Key b, int channel) =>
        b.Time > a.Time ? (b.Values[channel] - a.Values[channel]) / (b.Time - a.Time) : 0;
}
