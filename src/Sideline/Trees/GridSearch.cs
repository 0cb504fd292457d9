namespace Sideline;

/// <summary>The A* search over a grid, with diagonal steps that cost no more than straight ones.</summary>
public static class GridSearch
{
    /// <summary>The cells of a way from its end back to its start, or <c>null</c> when none is found.</summary>
    /// <param name="costs">By column and row, what a step onto a cell costs; 0 blocks it.</param>
    /// <param name="start">Where the way begins.</param>
    /// <param name="end">Where it ends.</param>
    /// <param name="haste">The weight of the distance that is left: more finds a way sooner, and a worse one.</param>
    /// <param name="limit">After so many cells the search gives up.</param>
    public static List<GridCell>? Find(byte[,] costs, GridCell start, GridCell end, int haste, int limit)
    {
        Dictionary<GridCell, (int Cost, GridCell From)> reached = new() { [start] = (0, start) };
        PriorityQueue<GridCell, int> open = new([(start, 0)]);
        HashSet<GridCell> closed = [];
        while (closed.Count <= limit && open.TryDequeue(out GridCell cell, out _))
        {
            if (cell == end)
            {
                List<GridCell> way = [end];
                while (way[^1] != start)
                {
                    way.Add(reached[way[^1]].From);
                }

                return way;
            }

            if (closed.Add(cell))
            {
                Spread(cell);
            }
        }

        return null;

        void Spread(GridCell cell)
        {
            for (int x = Math.Max(0, cell.X - 1); x <= Math.Min(costs.GetLength(0) - 1, cell.X + 1); x++)
            {
                for (int y = Math.Max(0, cell.Y - 1); y <= Math.Min(costs.GetLength(1) - 1, cell.Y + 1); y++)
                {
                    GridCell next = new(x, y);
                    int cost = reached[cell].Cost + costs[x, y];
                    if (costs[x, y] != 0
                        && (!reached.TryGetValue(next, out (int Cost, GridCell From) known) || cost < known.Cost))
                    {
                        reached[next] = (cost, cell);
                        open.Enqueue(next, cost + (haste * (Math.Abs(x - end.X) + Math.Abs(y - end.Y))));
                    }
                }
            }
        }
    }
}
