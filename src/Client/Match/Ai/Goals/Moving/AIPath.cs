using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A way across the court that somebody has drawn for players without the ball.</summary>
public sealed class AIPath
{
    /// <summary>The radius with which a search takes any path.</summary>
    public const float Anywhere = -1;

    public static readonly List<AIPath> aiPaths = [];

    public readonly Vector3Curve posCurve = new();

    /// <summary>Reads all paths: text files with a point a line, as "seconds, x, z" under a header.</summary>
    public static void LoadAIPath()
    {
        aiPaths.Clear();
        foreach (TextAsset file in AssetBundleLoader.LoadAllAsset<TextAsset>("Assets/ZanraGame/Res/AIPath") ?? [])
        {
            AIPath path = new();
            path.ClearKeys();
            foreach (Tables.CsvReader row in AITables.Rows(new Tables.CsvReader(file.Text), 3))
            {
                path.AddKey(Cell(0), new Vector3(Cell(1), 0, Cell(2)));

                float Cell(int column) => AIManager.string2float(row[column].ToString());
            }

            aiPaths.Add(path);
        }
    }

    /// <summary>Any of the paths that begin near a point.</summary>
    public static AIPath? FindAIPath(Vector3 startPos, float radius)
        => Loaded().FindAll(path => radius == Anywhere || path.InsideCircle(startPos, radius)) is [_, ..] candidatePaths
            ? RandomEx.Select(candidatePaths)
            : null;

    /// <summary>The first path that passes near a point.</summary>
    public static AIPath? FindClosestAIPath(Vector3 startPos, float radius)
        => radius == Anywhere
            ? FindAIPath(startPos, radius)
            : Loaded().Find(path => path.IsClosePath(startPos, radius));

    public static AIPath? Find(Vector3 startPos, float radius) => FindAIPath(startPos, radius);

    public static AIPath? FindClosest(Vector3 startPos, float radius) => FindClosestAIPath(startPos, radius);

    public static Vector3[]? FindPath(Vector3 startPos, float radius) => Find(startPos, radius)?.GetKeyValues();

    public static Vector3[]? FindClosestPath(Vector3 startPos, float radius)
        => FindClosest(startPos, radius)?.GetKeyValues();

    public void ClearKeys() => posCurve.ClearKeys();

    public int AddKey(float time, Transform transform) => AddKey(time, transform.LocalPosition);

    public int AddKey(float time, Vector3 position) => posCurve.AddKey(time, position);

    public float GetDuration() => posCurve.IsEmpty ? 0 : posCurve.duration;

    public Vector3 GetEvaluate(float time) => posCurve.Evaluate(time);

    public Vector3[] GetKeyValues() => posCurve.IsEmpty ? [] : posCurve.GetKeyValues();

    public bool InsideCircle(Vector3 startPos, float radius)
        => GetDuration() > 0 && Vector3.Distance(GetEvaluate(0), startPos) <= radius;

    public bool IsClosePath(Vector3 startPos, float radius)
        => GetDuration() > 0 && Array.Exists(GetKeyValues(), point => Vector3.Distance(point, startPos) <= radius);

    private static List<AIPath> Loaded()
    {
        if (aiPaths.Count == 0)
        {
            LoadAIPath();
        }

        return aiPaths;
    }
}
