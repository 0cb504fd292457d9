using System.Numerics;
using Sideline;

/// <summary>
/// Puts an object that has lost its place back to where it stood at first. A place that is no number would otherwise
/// never become one again, and take along whatever is worked out from it.
/// </summary>
public sealed class CharacterPositionWatcher : Component
{
    /// <summary>Nothing in a match is so many metres below or beside the court.</summary>
    private const float Lowest = -100;

    private readonly Dictionary<string, (Transform Thing, Vector3 Start)> m_PositionTracker = [];

    /// <summary>Watches an object from now on. The first one of a name stays.</summary>
    public void SetPositionTracking(string description, Transform? thing)
    {
        if (thing != null)
        {
            m_PositionTracker.TryAdd(description, (thing, thing.LocalPosition));
        }
    }

    protected override void OnFrame()
    {
        foreach ((string description, (Transform thing, Vector3 start)) in m_PositionTracker)
        {
            if (thing.IsDestroyed)
            {
                m_PositionTracker.Remove(description);
            }
            else if (!IsPlace(thing.LocalPosition) || !IsPlace(thing.Position))
            {
                thing.LocalPosition = start;
            }
        }
    }

    private static bool IsPlace(Vector3 point) => point.X >= Lowest && point.Y >= Lowest && point.Z >= Lowest;
}
