using System.Numerics;

namespace Zanra;

/// <summary>A question about the court that scripts may ask.</summary>
public static class Util
{
    /// <summary>Whether a character can go straight to a place without touching anybody.</summary>
    public static bool IsMovable(Character character, Vector3 target)
    {
        Vector3 way = target - character.position;
        foreach (Character other in Character.GetAll())
        {
            Vector3 toOther = other.position - character.position;
            float share = way == Vector3.Zero ? 0 : Math.Clamp(Vector3.Dot(toOther, way) / way.LengthSquared(), 0, 1);
            if (other != character && Vector3.Distance(way * share, toOther) < character.radius + other.radius)
            {
                return false;
            }
        }

        return true;
    }
}
