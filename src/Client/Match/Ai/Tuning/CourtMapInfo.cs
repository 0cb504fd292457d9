using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// A grid over the court whose cells mark groups of good places, for a kind of shot or a player's position.
/// </summary>
public sealed class CourtMapInfo
{
    public const string ShotPosition = "ShotPosition";
    public const string ThreePoints = "3Points";
    public const string Middle = "Middle";
    public const string Inside = "Inside";

    public uint index;
    public string type = "";
    public string info = "";
    public uint rows;
    public uint cols;

    /// <summary>The group of each cell by row and column; 0 is no place.</summary>
    public uint[,] world = new uint[0, 0];

    public OrderedDictionary<uint, List<Vector3>> preferencePositions = [];

    /// <summary>Stands for a map that is missing: it has no places.</summary>
    internal static CourtMapInfo Blank { get; } = new();

    /// <summary>Any place of a group; (0, 0, 0) when there is none.</summary>
    public Vector3 GetSuitablePosition(uint num) => AnyOf(preferencePositions.GetValueOrDefault(num));

    /// <summary>Any place of any group; (0, 0, 0) when there is none.</summary>
    public Vector3 GetSuitablePosition() => AnyOf(GetSuitablePositions());

    /// <summary>The places of any group, which the caller must not change.</summary>
    public List<Vector3>? GetSuitablePositions()
        => preferencePositions.Count == 0
            ? null
            : preferencePositions.GetAt(Chance.Play.Range(0, preferencePositions.Count)).Value;

    /// <summary>Turns the marked cells into points of the court. The first row lies at the baseline.</summary>
    internal void Translate()
    {
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < cols; column++)
            {
                if (world[row, column] is not 0 and uint group)
                {
                    preferencePositions.TryAdd(group, []);
                    preferencePositions[group].Add(
                        new Vector3((column * 0.4806129f) - 7.4531f, 0, (row * -0.51272726f) + 13.92f));
                }
            }
        }
    }

    private static Vector3 AnyOf(List<Vector3>? places)
        => places is { Count: > 0 } ? RandomEx.Select(places) : Vector3.Zero;
}
