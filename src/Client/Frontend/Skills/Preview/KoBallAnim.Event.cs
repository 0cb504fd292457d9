using System.Numerics;
using Moment = Zanra.BallAnimation.Event;

/// <content>What happens on the way.</content>
public sealed partial class KoBallAnim
{
    /// <summary>A named moment.</summary>
    public sealed class Event(float time, string name)
    {
        public float time = time;
        public string name = name;
    }

    public void AddEvent(float time, string name) => events.Add(new Event(time, name));

    public Event? FindEvent(string name) => events.Find(moment => moment.name == name);

    public Event? FindEventLast(string name) => events.FindLast(moment => moment.name == name);

    /// <summary>Where a throw from any hand has joined the recorded path.</summary>
    public Event? GetFirstCollisionEvent() => Known(
        FindEvent(Moment.RimCollision) ?? FindEvent(Moment.GoalIn) ?? FindEvent(Moment.GroundCollision),
        "can't find Collision event.");

    /// <summary>When the ball belongs to nobody any more.</summary>
    public Event? GetLooseballEvent() => Known(
        FindEventLast(Moment.Looseball) ?? FindEvent(Moment.GoalIn) ?? FindEventLast(Moment.RimCollision)
            ?? FindEvent(Moment.GroundCollision),
        "can't find Looseball event.");

    public float GetLooseBallTime() => GetLooseballEvent()?.time ?? 0;

    public Vector3 GetLooseBallPosition() => GetPosition(GetLooseBallTime());

    /// <summary>When it can be rebounded; worked out if it was not recorded.</summary>
    public Event? ReboundEvent() => FindEvent(Moment.Rebound) ?? UpdateReboundEvent();

    /// <summary>Works out anew when it can be rebounded: where it falls through the height of the rim.</summary>
    public Event? UpdateReboundEvent()
    {
        events.RemoveAll(moment => moment.name == Moment.Rebound);
        float touched = FindEventLast(Moment.RimCollision)?.time ?? 0;
        Vector3[] places = GetKeyValues();
        float[] times = posCurve.GetKeyTimes();
        for (int i = 0; i + 1 < places.Length; i++)
        {
            if (times[i] >= touched && places[i].Y >= REBOUND_HEIGHT && places[i + 1].Y < REBOUND_HEIGHT)
            {
                AddEvent(times[i], Moment.Rebound);
                return events[^1];
            }
        }

        return null;
    }

    private static Event? Known(Event? moment, string otherwise)
    {
        if (moment is null)
        {
            Log.Warning(otherwise);
        }

        return moment;
    }
}
