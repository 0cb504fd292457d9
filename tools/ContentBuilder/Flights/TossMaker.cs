/*
 * Makes clips of balls that miss the ring by throwing at random and keeping the few useful throws.
 * Make reads the recipe part and goes through its sectors, MakeSector repeats throws until it has
 * enough different ones, and Throw draws the start of a single flight. One Track serves all
 * attempts in a sector, so the look and the clip are taken from it before the next throw.
 */
using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>Balls that are not meant for the ring: the jump ball, tips away from the basket, swatted shots.</summary>
internal sealed class TossMaker(Court court, RecipePart part)
{
    private const int MostTries = 4000;

    public List<BallAnimation> Make()
    {
        part.CheckWords("name", "sectors", "place", "distance", "height", "rise", "reach", "turn", "count");
        int sectors = part.Find("sectors")?.Int(0) ?? 1;
        List<BallAnimation> flights = [];
        for (int i = 0; i < sectors; i++)
        {
            float opening = 360f / sectors;
            // Each sector is half again as wide as the spacing, so neighbours overlap: 4 sectors
            // lie 90 degrees apart and are given 135.
            Sector sector = sectors == 1 ? Sector.Everywhere : new Sector(i * opening, opening * 1.5f, 0, 20);
            MakeSector(sector, i, flights);
        }

        return flights;
    }

    private void MakeSector(Sector sector, int number, List<BallAnimation> flights)
    {
        int wanted = part.Need("count").Int(0);
        // The number depends only on sector and type, so a rebuild repeats its throws: sector 2 of
        // type 3 gets 3502.
        Chance chance = new((ulong)(number + (1000 * (int)part.Type) + 500));
        Thrower thrower = new(court.Ball);
        Track track = new();
        List<Look> looks = [];
        // When the tries run out, the sector quietly yields fewer flights than wanted.
        for (int attempt = 0; attempt < MostTries && looks.Count < wanted; attempt++)
        {
            thrower.Shoot(Throw(sector.Yaw, chance), track);
            thrower.FollowToRest(track);
            if (track.Ending != Track.End.AtRest || track.Hits[0].Part != Part.Floor || track.NetDent > 0)
            {
                continue;
            }

            Look look = Look.Of(track);
            if (!looks.Exists(other => look.Resembles(other, 1)))
            {
                looks.Add(look);
                // The list is shared by all sectors, so the numbers in the names run on from one
                // to the next.
                flights.Add(
                    Scribe.Write(track, $"{part.Need("name").Text(0)}_{flights.Count + 1:000}", part.Type, sector));
            }
        }
    }

    private FlyingBall Throw(float yaw, Chance chance)
    {
        Vector3 from = part.Find("place") is { } place
            ? new Vector3(place.Float(0), place.Float(1), place.Float(2))
            : Sector.Place(yaw, part.Need("distance").Extent(0).Draw(chance))
                + new Vector3(0, part.Need("height").Float(0), 0);
        float rise = part.Need("rise").Extent(0).Draw(chance);
        float reach = part.Need("reach").Extent(0).Draw(chance);
        Vector3 way = VectorEx.FromYaw(yaw + 180 + part.Need("turn").Extent(0).Draw(chance));
        float up = MathF.Sqrt(2 * Ballistics.Gravity * rise);
        // The speed at which the ball reaches the floor from its peak. Rise plus starting height
        // must not be less than the ball's radius, or the root is NaN.
        float down = MathF.Sqrt(2 * Ballistics.Gravity * (rise + from.Y - BallMeasures.Radius));
        float airtime = (up + down) / Ballistics.Gravity;
        return new FlyingBall
        {
            Position = from,
            Velocity = (way * (reach / airtime)) + new Vector3(0, up, 0),
            Spin = new Vector3(chance.Around(0, 4), chance.Around(0, 3), chance.Around(0, 4)),
        };
    }
}
