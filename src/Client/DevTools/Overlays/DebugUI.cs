using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Shows values, places and sectors over the running match.</summary>
[StandIn("There is no overlay of values, places and sectors, so it is never on.")]
public static partial class DebugUI
{
    public static bool isOn => false;

    public static void Text(string key, object? val, bool ignoreActiveInHierarchy)
    {
    }

    public static void Text(Transform component, string key, object? value)
    {
    }

    public static void Sphere(string key, Vector3 pos, float radius, Color color)
    {
    }

    public static void RemoveSphere(string key)
    {
    }

    public static void RemoveLine(string key)
    {
    }

    /// <summary>Shows the sector in which a defender would keep the shooter from being wide open.</summary>
    public static void WideopenRangeDispaly()
    {
    }

    public static void CircularSector(string key, Vector3 pos, float radius, float degree, float beginOffsetDegree)
    {
    }

    public static void Line(string key, Vector3 start, Vector3 end)
    {
    }
}
