using Sideline;

/// <summary>
/// Has answers, pushes, loads and clicks come some frames later, as on a slow machine: <c>TEST_SHAKE=7 ./test</c>. What
/// fails then is a race, of the game or of its test. The same number brings the same frames again.
/// </summary>
public sealed class Shake
{
    /// <summary>After some seconds of silence a line is given up, with what was asked over it.</summary>
    private const int MostFrames = 30;

    /// <summary>Now and then somebody takes longer.</summary>
    private const int LongestHesitation = 200;

    private static readonly string? s_seed = Environment.GetEnvironmentVariable("TEST_SHAKE");

    private readonly Random _random = new(int.Parse(s_seed ?? "0"));
    private int _left;

    private static bool IsOn => s_seed is not null;

    /// <summary>From now on most frames have hardly any time for what is being loaded.</summary>
    public void SlowDown(Engine engine)
    {
        if (IsOn)
        {
            engine.After(Phase.LateFrame, () => engine.LoadingBudget = _random.Next(10) == 0 ? double.PositiveInfinity : 0);
        }
    }

    /// <summary>For how many frames somebody hesitates.</summary>
    public int Hesitation() => IsOn ? _random.Next(_random.Next(10) == 0 ? LongestHesitation : MostFrames) : 0;

    /// <summary>Keeps what has just arrived from being read for a while. Called once a frame.</summary>
    public void HoldBack(IEnumerable<HqSocket> lines)
    {
        if (_left > 0)
        {
            _left--;

            // It has come, so that nobody need wait in real time.
            Engine.Current.TakeAnswer();
        }
        else if (IsOn && lines.Any(line => line.Arrived.Length > 0))
        {
            _left = _random.Next(MostFrames);
        }

        foreach (HqSocket line in lines)
        {
            line.Enabled = _left == 0;
            line.MostAtOnce = IsOn && _random.Next(2) == 0 ? 1 : int.MaxValue;
        }
    }
}
