namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// A value that may move. Written "440", "440~3" (3 % of chance per variant), "C4" (a note), "x2" (twice the played
/// note), "1.5v" (follows how hard the note is played) or as a path: "900>300@0.1>200" (times in seconds).
/// </summary>
internal sealed class Curve
{
    private readonly double[] _times;
    private readonly double[] _values;
    private int _segment;

    private Curve(double[] times, double[] values)
    {
        _times = times;
        _values = values;
    }

    public bool IsFlat => _values.Length == 1;

    public static Curve Flat(double value) => new([0], [value]);

    public static Curve Read(string text, Voice voice)
    {
        string[] points = text.Split('>');
        var times = new double[points.Length];
        var values = new double[points.Length];
        double end = voice.Length / (double)Sound.Rate;
        for (int point = 0; point < points.Length; point++)
        {
            string[] parts = points[point].Split('@');
            values[point] = ReadValue(parts[0], voice);
            double fallback = point == 0 ? 0 : end;
            times[point] = parts.Length > 1 ? ReadValue(parts[1], voice) : fallback;
            if (point > 0)
            {
                times[point] = Math.Max(times[point], times[point - 1] + 0.0005);
            }
        }

        return new Curve(times, values);
    }

    /// <summary>
    /// Moves evenly in pitch between values above zero, in a straight line otherwise. Ask in order of time.
    /// </summary>
    public double At(double seconds)
    {
        if (IsFlat || seconds <= _times[0])
        {
            return _values[0];
        }
        while (_segment < _times.Length - 1 && seconds >= _times[_segment + 1])
        {
            _segment++;
        }

        if (_segment == _times.Length - 1)
        {
            return _values[^1];
        }

        double part = (seconds - _times[_segment]) / (_times[_segment + 1] - _times[_segment]);
        double from = _values[_segment];
        double to = _values[_segment + 1];
        if (from > 0 && to > 0)
        {
            return from * Math.Pow(to / from, part);
        }

        return from + part * (to - from);
    }

    private static double ReadValue(string text, Voice voice)
    {
        string[] parts = text.Split('~');
        string core = parts[0];
        double factor = 1;
        if (parts.Length > 1)
        {
            factor += voice.Dice.Fixed(text) * Numbers.Read(parts[1]) / 100;
        }

        if (core.EndsWith('v'))
        {
            factor *= voice.Strength;
            core = core[..^1];
        }

        if (core.StartsWith('x'))
        {
            return factor * voice.Hertz * Numbers.Read(core[1..]);
        }

        if (Notes.TryRead(core, out int midi))
        {
            return factor * Notes.Hertz(midi);
        }

        return factor * Numbers.Read(core);
    }
}
