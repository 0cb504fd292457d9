using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>All shots of one heading of a recipe.</summary>
internal sealed class ShotFamily
{
    private const float WidestOpening = 34f;
    private const float Overlap = 1.5f;

    public ShotFamily(RecipePart part)
    {
        part.CheckWords(
            "name", "call", "rings", "width", "heights", "arc", "airtime", "release", "hands", "tips", "lands", "catch",
            "closeness", "made", "missed", "also", "covers");
        Type = part.Type;
        Name = part.Need("name").Text(0);
        Call = part.Find("call")?.Text(0);
        Heights = part.Need("heights").Extent(0);
        Arc = part.Find("arc")?.Float(0) ?? 46;
        Airtime = part.Find("airtime")?.Extent(0);
        Release = part.Find("release")?.Extent(0);
        Hands = part.Find("hands")?.Extent(0);
        Tips = part.Find("tips") is { } tips ? (tips.Extent(0), tips.Extent(1)) : null;
        Lands = part.Find("lands")?.Extent(0);
        Catch = part.Find("catch")?.Extent(0);
        Closeness = part.Find("closeness")?.Float(0) ?? 1;
        Wishes = [.. part.All("made").Concat(part.All("missed")).Select(ReadWish)];
        RecipeLine rings = part.Need("rings");
        float width = part.Find("width")?.Float(0) ?? 1.6f;
        Sectors =
        [
            .. Enumerable.Range(0, rings.Values.Length - 1)
                .SelectMany(i => Ring(rings.Float(i), rings.Float(i + 1), width)),
        ];
    }

    public BallBehaviour.Type Type { get; }

    public string Name { get; }

    /// <summary>A fixed name to which only a number is added, for flights that the game asks for by name.</summary>
    public string? Call { get; }

    /// <summary>Heights of the hands that let go.</summary>
    public Extent Heights { get; }

    /// <summary>How steeply the ball falls on the ring, in degrees.</summary>
    public float Arc { get; }

    /// <summary>Seconds in the air, for balls that are thrown down or across rather than on an arc.</summary>
    public Extent? Airtime { get; }

    /// <summary>Where a move carries the ball before it lets go, when that is not where the player is asked.</summary>
    public Extent? Release { get; }

    /// <summary>Distances of the hands to be served, when the sector does not tell them.</summary>
    public Extent? Hands { get; }

    /// <summary>Distances and heights of hands that tip a loose ball in on the same flights.</summary>
    public (Extent Distances, Extent Heights)? Tips { get; }

    /// <summary>The x at which the ball first meets the floor.</summary>
    public Extent? Lands { get; }

    /// <summary>
    /// For lobs to a dunker: how long before the ring they can be caught, and how long before that the button counts.
    /// </summary>
    public Extent? Catch { get; }

    /// <summary>How near two flights may come before they count as alike; dunks all drop through the net.</summary>
    public float Closeness { get; }

    public ShotWish[] Wishes { get; }

    public Sector[] Sectors { get; }

    private static ShotWish ReadWish(RecipeLine line)
    {
        ShotStyle style = line.Name<ShotStyle>(0);
        return style.Scores() == (line.Word == "made")
            ? new ShotWish(style, line.Int(1), line.Values.Length > 2 ? line.Extent(2) : new Extent(0, 100))
            : throw new RecipeException(
                line.Number, $"A shot that is {line.Word} cannot be called \"{line.Text(0)}\".");
    }

    /// <summary>Neighbours overlap, so that every place is served by several sectors.</summary>
    private static IEnumerable<Sector> Ring(float inner, float outer, float width)
    {
        if (width >= 360)
        {
            return [new Sector(0, 360, inner, outer)];
        }

        int count =
            Math.Max((int)MathF.Ceiling(360 * Overlap / WidestOpening), (int)(MathF.PI * (inner + outer) / width));
        float pad = 0.2f * (outer - inner);
        return Enumerable.Range(0, count).Select(i =>
            new Sector(i * 360f / count, 360f / count * Overlap, inner > 0 ? inner - pad : 0, outer + pad));
    }
}
