namespace Sideline.ContentBuilder;

/// <summary>Shoes are heard when they come down, unless the move itself says what that moment sounds like.</summary>
internal static class StepSounds
{
    public const string Footstep = "footstep";
    public const string Landing = "land";

    private const string Message = "OnAnimSound";
    private const float SameMoment = 0.06f;

    /// <summary>The move's own events with those of its steps.</summary>
    public static ClipEvent[] AddTo(Move move)
    {
        List<ClipEvent> events = [.. move.Events];
        foreach (float time in move.Plants.SelectMany(plants => Touches(plants, move)).Order())
        {
            if (!events.Exists(other => other.Message == Message && MathF.Abs(other.Time - time) < SameMoment))
            {
                bool isLanding = move.Jumps.Concat(move.Hops).Any(jump => MathF.Abs(jump.End - time) < SameMoment);
                events.Add(new ClipEvent(time, Message, isLanding ? Landing : Footstep));
            }
        }

        return [.. events];
    }

    /// <summary>When a foot comes down; one that stood there before does not.</summary>
    private static IEnumerable<float> Touches(List<Plant> plants, Move move)
        => from plant in plants
           where plant.Start > 0 || move.Loops
           where !plants.Exists(before => IsSame(before.End, plant.Start)
               || (move.Loops && IsSame(before.End, plant.Start + move.Length)))
           select MathF.Max(0, plant.Start);

    private static bool IsSame(float time, float other) => MathF.Abs(time - other) < 0.01f;
}
