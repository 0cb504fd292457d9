using System.Numerics;
using Zanra;
using Event = Zanra.BallAnimation.Event;

namespace Sideline.ContentBuilder.Flights;

/// <summary>Turns the track of a thrown ball into a flight with its named moments.</summary>
internal static class Scribe
{
    /// <summary>Softer touches than this are neither heard nor seen.</summary>
    private const float QuietestTouch = 0.5f;

    /// <summary>Touches of the same thing that follow each other faster than this count as one.</summary>
    private const float SameTouch = 0.07f;

    private const float PushStep = 0.02f;

    public static BallAnimation Write(Track track, string name, BallBehaviour.Type type, Sector sector)
    {
        BallAnimation flight = new() { name = name, type = type, group = [] };
        sector.ApplyTo(flight);
        AddTouches(flight, track);
        flight.positionCurve = CurveWriter.Positions(track.Samples, flight.events.Select(moment => moment.time));
        flight.rotationCurve = CurveWriter.Turns(track.Samples);
        flight.netPushCurve = Pushes(track);
        if (flight is { goalIn: false, isPass: false })
        {
            AddRebound(flight);
        }

        flight.SortEventsByTime();
        return flight;
    }

    private static void AddTouches(BallAnimation flight, Track track)
    {
        if (track.Scores)
        {
            flight.AddEvent(track.GoalTime, Event.GoalIn);
        }

        Dictionary<Part, float> last = [];
        foreach (Track.Hit hit in track.Hits)
        {
            bool isFirst = !last.TryGetValue(hit.Part, out float before);
            bool isInNet = track.Scores && hit.Time >= track.GoalTime && hit.Part != Part.Floor;
            bool isLoud = isFirst || (hit.Speed >= QuietestTouch && hit.Time - before >= SameTouch);
            if (isLoud && !isInNet && NameOf(hit.Part) is { } name)
            {
                last[hit.Part] = hit.Time;
                flight.AddEvent(hit.Time, name);
            }
        }
    }

    private static string? NameOf(Part part) => part switch
    {
        Part.Floor => Event.GroundCollision,
        Part.Ring => Event.RimCollision,
        Part.Board => Event.BackboardCollision,
        _ => null,
    };

    /// <summary>
    /// A missed shot is caught on its way down from the ring. One that touches nothing is left to its shooter until it
    /// has fallen below the ring.
    /// </summary>
    private static void AddRebound(BallAnimation flight)
    {
        float caught = flight.UpdateReboundEvent()!.time;
        if (flight.FindEvent(Event.RimCollision) != null || !IsShot(flight.type))
        {
            return;
        }

        flight.events.RemoveAll(moment => moment.name == Event.Rebound);
        while (flight.GetPosition(caught).Y > Basket.Rim.Y)
        {
            caught += 0.01f;
        }

        flight.AddEvent(caught, Event.Looseball);
        flight.AddEvent(caught, Event.Rebound);
    }

    private static bool IsShot(BallBehaviour.Type type) => type is not (
        BallBehaviour.Type.JUMPBALL or BallBehaviour.Type.CHIPOUT or BallBehaviour.Type.VIMORCHIPOUT
            or BallBehaviour.Type.SHOTBLOCK);

    private static Vector3CurveNew Pushes(Track track)
    {
        List<float> times = [];
        List<Vector3> forces = [];
        foreach ((float time, Vector3 force) in track.Pushes)
        {
            if (times.Count == 0 || time - times[^1] >= PushStep)
            {
                times.Add(time);
                forces.Add(force);
            }
        }

        return new Vector3CurveNew { times = [.. times], values = [.. forces] };
    }
}
