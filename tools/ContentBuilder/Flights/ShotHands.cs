using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>The hands from which the flights of a sector must be able to leave.</summary>
internal sealed class ShotHands
{
    private const float PlaceStep = 0.25f;
    private const int MostPlaces = 14;

    private readonly Court _court;
    private readonly ShotFamily _family;
    private readonly Sector _sector;

    public ShotHands(Court court, ShotFamily family, Sector sector)
    {
        (_court, _family, _sector) = (court, family, sector);
        All = [.. family.Release is { } release ? Carried(release) : Standing()];
    }

    public Vector3[] All { get; }

    /// <summary>Whether anybody can stand in a sector.</summary>
    public static bool IsServed(Court court, ShotFamily family, Sector sector)
        => family.Call is not null || court.Players.Places(PlaceStep).Any(sector.Holds);

    /// <summary>
    /// A hand to throw from: in the middle of the sector, or else any place in it with a way to the ring; in front of
    /// the ring when there is none.
    /// </summary>
    public Vector3 Draw(Chance chance)
    {
        if (_family.Release is { } release)
        {
            return Sector.Place(InFront(_sector.Yaw), release.Draw(chance))
                + new Vector3(0, _family.Heights.Draw(chance), 0);
        }

        Extent distances = _family.Hands ?? new Extent(_sector.RadiusMin, _sector.RadiusMax);
        Vector3 up = new(0, _family.Heights.Middle, 0);
        Vector3 middle = Sector.Place(_sector.Yaw, distances.Middle) + up;
        if (Playback.HasOpenSky(middle) && _court.Players.Holds(middle))
        {
            return middle;
        }

        return All.Length > 0 ? All[chance.Range(0, All.Length)] with { Y = up.Y } : Sector.Place(0, 0.6f) + up;
    }

    /// <summary>
    /// No move carries the ball to the ring from behind the board; who starts there comes round its side.
    /// </summary>
    private static float InFront(float yaw) => Math.Clamp(yaw > 180 ? yaw - 360 : yaw, -105, 105);

    private IEnumerable<Vector3> Standing()
    {
        Vector3[] places =
            [.. _court.Players.Places(PlaceStep).Where(place => Serves(place) && Playback.HasOpenSky(place))];
        int every = Math.Max(1, places.Length / MostPlaces);
        return places.Where((_, i) => i % every == 0 || i == places.Length - 1)
            .SelectMany(
                place => new[] { place with { Y = _family.Heights.Low }, place with { Y = _family.Heights.High } });
    }

    private IEnumerable<Vector3> Carried(Extent release)
    {
        IEnumerable<Vector3> hands = Around([release.Middle], _family.Heights);
        return _family.Tips is { } tips
            ? hands.Concat(Around([tips.Distances.Low, tips.Distances.High], tips.Heights))
            : hands;
    }

    private IEnumerable<Vector3> Around(float[] distances, Extent heights)
        => from part in new[] { -0.5f, 0, 0.5f }
           from distance in distances
           from height in new[] { heights.Low, heights.High }
           select Sector.Place(InFront(_sector.Yaw) + (_sector.Opening * part), distance) + new Vector3(0, height, 0);

    private bool Serves(Vector3 place) => _family.Hands?.Holds(Basket.FlatDistance(place)) ?? _sector.Holds(place);
}
