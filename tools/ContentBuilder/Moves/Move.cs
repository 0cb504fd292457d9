namespace Sideline.ContentBuilder;

/// <summary>
/// A motion as an animator writes it: a few keys and contacts on the average body. Coordinates are x right,
/// y up, z forward, in metres; angles in degrees, positive to the right.
/// </summary>
internal sealed class Move
{
    public string Name { get; set; } = "";

    public float Length { get; set; }

    public bool Loops { get; set; }

    /// <summary>The root's turn is only seen: to the game the body keeps the direction that it began in.</summary>
    public bool Twirls { get; set; }

    public Dictionary<Channel, KeyTrack> Tracks { get; private set; } = [];

    public List<Plant>[] Plants { get; } = [[], []];

    /// <summary>Leaps that carry the root up, so that the game can stretch them to a height.</summary>
    public List<Jump> Jumps { get; } = [];

    /// <summary>Leaps on the spot that only the body makes.</summary>
    public List<Jump> Hops { get; } = [];

    /// <summary>When the body hangs on the ring in the middle of its leap; of no length for most.</summary>
    public Jump Hang { get; set; }

    public List<BallHold> BallHolds { get; } = [];

    public List<ClipEvent> Events { get; } = [];

    public HeightFit? Fit { get; set; }

    /// <summary>The repeat time of its tracks: 0 when the move plays once.</summary>
    public float Period => Loops ? Length : 0;

    /// <summary>Whether it only lasts until the ball comes, so that the eyes are free to follow it.</summary>
    public bool IsWaiting => Loops && BallHolds.Count == 0;

    public float? EventTime(string name)
    {
        int index = Events.FindIndex(each => each.Argument == name);
        return index < 0 ? null : Events[index].Time;
    }

    /// <summary>Makes everything so far happen faster, or slower for a pace below 1.</summary>
    public void Hurry(float pace)
    {
        Length /= pace;
        Tracks = Tracks.ToDictionary(track => track.Key, track => track.Value.Hurry(pace));
        foreach (List<Plant> plants in Plants)
        {
            Replace(plants, plant => plant with { Start = plant.Start / pace, End = plant.End / pace });
        }

        Replace(Jumps, jump => new Jump(jump.Start / pace, jump.End / pace));
        Replace(Hops, hop => new Jump(hop.Start / pace, hop.End / pace));
        Hang = new Jump(Hang.Start / pace, Hang.End / pace);
        Replace(BallHolds, hold => hold with { Start = hold.Start / pace, End = hold.End / pace });
        Replace(Events, each => each with { Time = each.Time / pace });
    }

    private static void Replace<T>(List<T> list, Func<T, T> change)
    {
        for (int i = 0; i < list.Count; i++)
        {
            list[i] = change(list[i]);
        }
    }
}
