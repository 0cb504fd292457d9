using System.Numerics;

namespace Sideline.ContentBuilder.Flights;

/// <summary>A rectangle of the floor.</summary>
internal readonly record struct CourtArea(float Left, float Right, float Near, float Far)
{
    public bool Holds(Vector3 point) => point.X >= Left && point.X <= Right && point.Z >= Near && point.Z <= Far;

    public IEnumerable<Vector3> Places(float step)
    {
        for (float z = Near; z <= Far + 1e-4f; z += step)
        {
            for (float x = Left; x <= Right + 1e-4f; x += step)
            {
                yield return new Vector3(x, 0, z);
            }
        }
    }
}
