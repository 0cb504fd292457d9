using Sideline;

namespace Zanra;

/// <summary>Finds ways over a grid whose cells are blocked (0) or cost so much a step.</summary>
public sealed class PathPlanner
{
    private const int Side = 32;

    public readonly byte[,] mMatrix = new byte[Side, Side];

    public PathPlanner() => ResetMatrix();

    public void ResetMatrix()
    {
        for (int cell = 0; cell < mMatrix.Length; cell++)
        {
            mMatrix[cell / Side, cell % Side] = 1;
        }
    }

    /// <summary>The cells of a way from its end back to its start; <c>null</c> when there is none.</summary>
    public List<GridCell>? FindPath(GridCell start, GridCell end)
        => GridSearch.Find(mMatrix, start, end, haste: 2, limit: 50000);
}
