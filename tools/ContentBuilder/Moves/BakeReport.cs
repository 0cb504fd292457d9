namespace Sideline.ContentBuilder;

/// <summary>What went wrong while baking, in metres; the slide is that of a planted foot from frame to frame.</summary>
internal readonly record struct BakeReport(float ToeSlide, float AnkleMiss, float WristMiss, float BallMiss, Jolt Jolt)
{
    private const float MostSlide = 0.004f;
    private const float MostAnkleMiss = 0.03f;
    private const float MostWristMiss = 0.35f;
    private const float MostJolt = 17;
    private const float MostBallMiss = 0.06f;

    /// <summary>What nobody should see, as the end of a sentence; nothing when the move fits the body.</summary>
    public string Faults() => string.Join(" and ", FindFaults());

    private IEnumerable<string> FindFaults()
    {
        if (ToeSlide > MostSlide)
        {
            yield return $"a planted foot slides {ToeSlide * 1000:0} mm a frame";
        }

        if (AnkleMiss > MostAnkleMiss)
        {
            yield return $"a foot stays {AnkleMiss * 100:0} cm away from its place";
        }

        if (WristMiss > MostWristMiss)
        {
            yield return $"a hand stays {WristMiss * 100:0} cm away from its place";
        }

        if (BallMiss > MostBallMiss)
        {
            yield return $"the hands lose the ball by {BallMiss * 100:0} cm";
        }

        if (Jolt.Speed > MostJolt)
        {
            yield return $"{Jolt.Bone} jerks by {Jolt.Speed:0} m/s at {Jolt.Time:0.00}";
        }
    }
}
