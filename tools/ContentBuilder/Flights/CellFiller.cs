using System.Numerics;
using Zanra;
using Event = Zanra.BallAnimation.Event;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// Files shots under the cells of the court's arc grid, for the search that knows only the cell. A cell is the part of
/// its sector that no earlier cell covers; it gets the flights that leave its whole area most freely.
/// </summary>
internal sealed class CellFiller(Court court)
{
    private const float PlaceStep = 0.25f;
    private const int Scored = 10;
    private const int Missed = 14;
    private const int Considered = 4;
    private const int MostHands = 8;

    private static readonly Stage.GroupStruct[,] s_grid = Stage.CreateGroupItems(Stage.GroupAngles);

    /// <summary>The first cell that holds a place; none outside of all.</summary>
    public static Stage.GroupStruct? CellOf(Vector3 place)
    {
        for (int row = 1; row < s_grid.GetLength(0); row++)
        {
            for (int column = 0; column < s_grid.GetLength(1); column++)
            {
                Stage.GroupStruct cell = s_grid[row, column];
                if (VectorEx.PointInArc(Basket.Rim.YZero(), cell.radius, cell.angle, cell.angle * 0.5f, place))
                {
                    return cell;
                }
            }
        }

        return null;
    }

    public void Fill(List<BallAnimation> flights)
    {
        IGrouping<Stage.GroupStruct?, Vector3>[] cells =
            [.. court.Players.Places(PlaceStep).GroupBy(CellOf).Where(cell => cell.Key is not null)];
        foreach (IGrouping<BallBehaviour.Type, BallAnimation> type in flights.GroupBy(flight => flight.type))
        {
            if (type.Key is not (BallBehaviour.Type.RANGE_SHOOT or BallBehaviour.Type.PASS_ALLEYOOP))
            {
                continue;
            }

            BallAnimation[][] chosen = new BallAnimation[cells.Length][];
            Parallel.For(0, cells.Length,
                i => chosen[i] =
                    [.. Best(type, true, [.. cells[i]], Scored), .. Best(type, false, [.. cells[i]], Missed)]);
            for (int i = 0; i < cells.Length; i++)
            {
                foreach (BallAnimation flight in chosen[i])
                {
                    flight.group = [.. flight.group, cells[i].Key!.Value with { percent = 1 }];
                }
            }
        }
    }

    private static IEnumerable<BallAnimation> Best(
        IEnumerable<BallAnimation> flights, bool scores, Vector3[] area, int count)
    {
        Vector3 middle = area.Aggregate(Vector3.Add) / area.Length;
        Vector3[] hands =
        [
            .. area.Where((_, i) => i % Math.Max(1, area.Length / MostHands) == 0)
                .SelectMany(place => new[] { place with { Y = 2.1f }, place with { Y = 3.1f } })
                .Where(Playback.HasOpenSky),
        ];
        return flights
            .Where(flight => flight.goalIn == scores && flight.goalInPercentMax >= 100)
            .OrderBy(flight => VectorEx.DistanceYZero(flight.startPosition, middle))
            .Take(count * Considered)
            .OrderByDescending(flight
                => hands.Select(hand => MathF.Min(0, Playback.LeastGap(flight, hand) + 0.01f)).DefaultIfEmpty().Min())
            .Take(count);
    }
}
