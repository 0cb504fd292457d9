using System.Numerics;

namespace Zanra;

/// <content>What happens on the way.</content>
public sealed partial class BallAnimation
{
    /// <summary>A named moment of a flight.</summary>
    /// <param name="time">Seconds from the start of the flight.</param>
    /// <param name="name">What happens; letter case counts.</param>
    public sealed class Event(float time, string name)
    {
        public const string GoalIn = "GoalIn";
        public const string RimCollision = "RimCollision";
        public const string BackboardCollision = "BackboardCollision";
        public const string GroundCollision = "GroundCollision";

        /// <summary>From here on a rebounder may take the ball.</summary>
        public const string Rebound = "Rebound";

        /// <summary>From here on the ball is loose.</summary>
        public const string Looseball = "Looseball";

        /// <summary>The dunker catches the lob.</summary>
        public const string Alleyoop = "Alleyoop";

        /// <summary>From here on the dunker's button counts.</summary>
        public const string ButtonCheck = "buttonCheck";

        public const string DisappearStart = "DisappearStart";
        public const string DisappearEnd = "DisappearEnd";

        public float time = time;
        public string name = name;
    }

    /// <summary>Height of the ball when a rebounder may take it; only for flights that have that moment.</summary>
    public float reboundHeight => GetPosition(FindEvent(Event.Rebound)!.time).Y;

    /// <summary>The moment from which a rebounder may take the ball; worked out when it was not recorded.</summary>
    public Event? ReboundEvent => FindEvent(Event.Rebound) ?? UpdateReboundEvent();

    /// <summary>The first event of a name.</summary>
    public Event? FindEvent(string name)
    {
        foreach (Event moment in events)
        {
            if (moment.name == name)
            {
                return moment;
            }
        }

        return null;
    }

    /// <summary>The last event of a name.</summary>
    public Event? FindEventLast(string name)
    {
        for (int i = events.Count - 1; i >= 0; i--)
        {
            if (events[i].name == name)
            {
                return events[i];
            }
        }

        return null;
    }

    /// <summary>
    /// Where a shot from any hand has joined the recorded path: the rim before the net, the net before the floor.
    /// </summary>
    public Event? GetFirstCollisionEvent()
        => FindEvent(Event.RimCollision) ?? FindEvent(Event.GoalIn) ?? FindEvent(Event.GroundCollision);

    /// <summary>The earliest touch of anything.</summary>
    public Event? GetParabolaCollisionEvent()
    {
        Event? first = FindEvent(Event.BackboardCollision);
        first = Earlier(first, FindEvent(Event.RimCollision));
        first = Earlier(first, FindEvent(Event.GoalIn));
        return Earlier(first, FindEvent(Event.GroundCollision));
    }

    /// <summary>When the ball belongs to nobody any more.</summary>
    public Event? GetLooseballEvent() => isPass
        ? null
        : FindEventLast(Event.Looseball)
            ?? FindEvent(Event.GoalIn)
            ?? FindEventLast(Event.RimCollision)
            ?? FindEvent(Event.GroundCollision);

    public float GetLooseBallTime() => GetLooseballEvent()?.time ?? 0;

    public Vector3 GetLooseBallPosition() => GetPosition(GetLooseBallTime());

    public float GetLastRimCollisionTime() => FindEvent(Event.RimCollision)?.time ?? 0;

    public float GetAlleyoopEventTime() => FindEvent(Event.Alleyoop)?.time ?? 0;

    /// <summary>
    /// Works out when a rebounder may take a missed shot: right after the ball's highest place since its last touch of
    /// the rim.
    /// </summary>
    public Event? UpdateReboundEvent()
    {
        Vector3[]? places = GetKeyValues();
        float[]? times = GetKeyTime();
        if (isPass || goalIn)
        {
            return null;
        }

        events.RemoveAll(static moment => moment.name == Event.Rebound);
        if (places is not { Length: > 0 } || times is null)
        {
            return null;
        }

        float rim = FindEventLast(Event.RimCollision)?.time ?? 0;
        int start = Math.Max(0, Array.FindIndex(times, time => time >= rim));
        int highest = start;
        for (int i = start + 1; i < places.Length; i++)
        {
            if (places[i].Y > places[highest].Y)
            {
                highest = i;
            }
        }

        Event rebound = new(times[Math.Min(highest + 1, times.Length - 1)], Event.Rebound);
        events.Add(rebound);
        SortEventsByTime();
        return rebound;
    }

    public void SortEventsByTime() => events.Sort(static (x, y) => x.time.CompareTo(y.time));

    private static Event? Earlier(Event? first, Event? other)
        => first == null || (other != null && other.time < first.time) ? other : first;
}
