using System.Numerics;
using Sideline;
using Zanra;

/// <summary>A pupil who has read nothing: he runs about, now and then after the ball, and presses whatever he finds.</summary>
internal sealed class Fidget(HeadlessMatch match, int seed)
{
    private static readonly Key[] s_buttons =
        [HeadlessMatch.Shoot, HeadlessMatch.Pass, HeadlessMatch.Drive, HeadlessMatch.Defend, HeadlessMatch.Special];

    private readonly Random _whims = new(seed);
    private double _nextWhim;

    /// <summary>For how long he tries each thing: TRAINING_TESTS=all gives him five minutes.</summary>
    public static double Seconds(double usual)
        => Environment.GetEnvironmentVariable("TRAINING_TESTS") == "all" ? 300 : usual;

    /// <summary>Plays so many seconds, unless it is over before.</summary>
    /// <param name="seconds">How long.</param>
    /// <param name="isTurn">Whether he can try now what he is to learn.</param>
    /// <param name="isOver">Whether to stop.</param>
    /// <returns>The longest time for which he had to wait for his turn.</returns>
    public double Play(double seconds, Func<bool> isTurn, Func<bool>? isOver = null)
    {
        double longest = 0;
        double lastTurn = Time.Now;
        for (double end = Time.Now + seconds; Time.Now < end && isOver?.Invoke() != true;)
        {
            if (Time.Now >= _nextWhim)
            {
                FollowWhim();
            }

            match.Play(1 / 60.0);
            lastTurn = isTurn() ? Time.Now : lastTurn;
            longest = Math.Max(longest, Time.Now - lastTurn);
        }

        LetGo();
        match.Play(0.1);
        return longest;
    }

    private void FollowWhim()
    {
        LetGo();
        _nextWhim = Time.Now + 0.1 + _whims.NextDouble();
        Vector3 way = match.Ball.position - match.User.position;
        double angle = _whims.Next(2) == 0 ? Math.Atan2(way.Z, way.X) : _whims.NextDouble() * Math.Tau;
        match.Tilt((float)Math.Cos(angle), (float)Math.Sin(angle));
        if (_whims.Next(3) > 0)
        {
            match.Engine.Input.Press(s_buttons[_whims.Next(s_buttons.Length)]);
        }
    }

    private void LetGo()
    {
        match.Engine.Input.ReleaseAll();
        match.Tilt(0, 0);
    }
}
