/*
 * Builds the flights of one recipe heading in three stages that depend on their order. Make first
 * has a SectorMaker fill each served sector, then Borrow fills gaps from the nearest sector that
 * can help, and last Share copies flights, borrowed ones among them, to the types named in "also"
 * lines. The later stages read sector and style out of the flight names, so the parts between
 * underscores must keep their places.
 */
using System.Numerics;
using Zanra;
using Event = Zanra.BallAnimation.Event;

namespace Sideline.ContentBuilder.Flights;

/// <summary>Makes all shots of one heading of a recipe, and lends them to other types of flights.</summary>
internal sealed class ShotMaker(Court court, RecipePart part)
{
    /// <summary>
    /// Counted for goals and misses apart, so a sector that lacks both can borrow up to four
    /// flights.
    /// </summary>
    private const int Lent = 2;

    private readonly ShotFamily _family = new(part);

    public List<BallAnimation> Make()
    {
        List<BallAnimation>[] made = new List<BallAnimation>[_family.Sectors.Length];
        // Each run writes only its own slot, so no lock is needed; unserved sectors get an empty
        // list to keep indices in step with Sectors.
        Parallel.For(0, made.Length, i => made[i] = IsServed(i) ? new SectorMaker(court, _family, i).Make() : []);
        List<BallAnimation> shots = [.. made.SelectMany(flights => flights)];
        shots.AddRange(Enumerable.Range(0, made.Length).Where(IsServed).SelectMany(i => Borrow(made, i)).ToArray());
        // The array is finished before the list grows, since Share reads that same list. Hence no
        // "also" line sees the copies made by another.
        shots.AddRange(part.All("also").SelectMany(also => Share(shots, also)).ToArray());
        return shots;
    }

    /// <summary>The same flight under another name, for another type or sector.</summary>
    private static BallAnimation Copy(BallAnimation flight, string name) => new()
    {
        name = name,
        type = flight.type,
        level = flight.level,
        shootArcYaw = flight.shootArcYaw,
        shootArcAngle = flight.shootArcAngle,
        shootArcRadiusMin = flight.shootArcRadiusMin,
        shootArcRadiusMax = flight.shootArcRadiusMax,
        goalInPercentMin = flight.goalInPercentMin,
        goalInPercentMax = flight.goalInPercentMax,
        positionCurve = flight.positionCurve,
        rotationCurve = flight.rotationCurve,
        netPushCurve = flight.netPushCurve,
        events = [.. flight.events],
        group = [],
    };

    private bool IsServed(int sector) => ShotHands.IsServed(court, _family, _family.Sectors[sector]);

    /// <summary>
    /// Under the board little can be thrown; such sectors also use what their nearest neighbours have.
    /// </summary>
    private IEnumerable<BallAnimation> Borrow(List<BallAnimation>[] made, int needy)
    {
        Vector3 middle = _family.Sectors[needy].Middle;
        foreach (bool scores in new[] { true, false })
        {
            bool isWanted = _family.Wishes.Any(wish => wish.Style.Scores() == scores);
            // Goals and misses are looked at separately: one flight that serves every chance is
            // enough to need no loan, and an outcome nobody wished for is not borrowed.
            if (!isWanted || made[needy].Exists(flight => SectorMaker.ServesEveryChance(flight, scores)))
            {
                continue;
            }

            // The needy sector cannot be its own lender, as it has just failed this same test.
            // With no lender at all this is null and nothing is borrowed.
            List<BallAnimation>? lender = made
                .Where(flights => flights.Exists(flight => SectorMaker.ServesEveryChance(flight, scores)))
                .MinBy(flights => Vector3.Distance(middle, _family.Sectors[Array.IndexOf(made, flights)].Middle));
            foreach (BallAnimation flight in lender?.Where(flight => SectorMaker.ServesEveryChance(flight, scores))
                .Take(Lent) ?? [])
            {
                // For a family "near", sector 7 turns "near_004_2_rim" into "near_007_b004_2_rim":
                // the second part now names the borrower, and the style stays last for Pick.
                BallAnimation borrowed =
                    Copy(flight, $"{_family.Name}_{needy:000}_b{flight.name[(_family.Name.Length + 1)..]}");
                _family.Sectors[needy].ApplyTo(borrowed);
                yield return borrowed;
            }
        }
    }

    /// <summary>The same flights under another type: "also TYPE name distances styles".</summary>
    private static IEnumerable<BallAnimation> Share(List<BallAnimation> shots, RecipeLine also)
    {
        BallBehaviour.Type type = also.Name<BallBehaviour.Type>(0);
        string name = also.Text(1);
        Extent distances = also.Extent(2);
        string[] styles = also.Values[3..];
        bool vanishes = type is BallBehaviour.Type.PHANTOMSHOT or BallBehaviour.Type.TWINS_SHOT;
        // Ranges that overlap or just touch are enough. Goals and misses of a sector are picked
        // separately, so that neither crowds out the other.
        IEnumerable<BallAnimation> chosen = shots
            .Where(shot => shot.shootArcRadiusMin <= distances.High && shot.shootArcRadiusMax >= distances.Low)
            .GroupBy(shot => (shot.name.Split('_')[1], shot.goalIn))
            .SelectMany(sector => Pick([.. sector], styles));
        foreach (BallAnimation shot in chosen)
        {
            BallAnimation copy = Copy(shot, name + shot.name[shot.name.IndexOf('_')..]);
            copy.type = type;
            if (vanishes)
            {
                float arrival = shot.GetParabolaCollisionEvent()!.time;
                // The copy has its own event list, so the source flight keeps its events. With an
                // arrival after 1 s the ball is gone from 0.2 s to 0.65 s; both events are
                // appended, hence the sort.
                copy.AddEvent(arrival * 0.2f, Event.DisappearStart);
                copy.AddEvent(arrival * 0.65f, Event.DisappearEnd);
                copy.SortEventsByTime();
            }

            yield return copy;
        }
    }

    /// <summary>The wanted styles; all of them where that would leave a chance without a flight.</summary>
    private static BallAnimation[] Pick(BallAnimation[] sector, string[] styles)
    {
        // The style is the last part of the name and must match a word of the recipe exactly. With
        // no styles given nothing matches, and the whole sector is returned.
        BallAnimation[] wanted = [.. sector.Where(shot => styles.Contains(shot.name.Split('_')[^1]))];
        return wanted.Any(shot => SectorMaker.ServesEveryChance(shot, shot.goalIn)) ? wanted : sector;
    }
}
