using System.Numerics;
using Zanra;
using Event = Zanra.BallAnimation.Event;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// Throws balls with human error until a sector of the court has the shots that the recipe wants: the right look, at
/// rest on the court, unlike its neighbours, and free of the basket from every hand that the sector serves.
/// </summary>
internal sealed class SectorMaker
{
    private const int MostTries = 800;

    /// <summary>
    /// How far a clean shot and one that touches may cut into the basket: not so far that anybody sees it.
    /// </summary>
    private const float CleanSlack = 0.006f;

    private const float TouchSlack = 0.022f;
    private const float DeepestNetDent = 0.05f;
    private const float Impossible = float.MinValue;
    private const float TimeStep = 0.01f;

    private readonly ShotFamily _family;
    private readonly Sector _sector;
    private readonly int _number;
    private readonly Thrower _thrower;
    private readonly ShotHands _hands;
    private readonly Chance _chance;
    private readonly Track _track = new();
    private readonly List<BallAnimation> _flights = [];

    public SectorMaker(Court court, ShotFamily family, int number)
    {
        (_family, _sector, _number) = (family, family.Sectors[number], number);
        _thrower = new Thrower(court.Ball);
        _hands = new ShotHands(court, family, _sector);
        _chance = new Chance((ulong)(number + (1000 * (int)family.Type) + 1));
    }

    public List<BallAnimation> Make()
    {
        foreach (bool scores in (ReadOnlySpan<bool>)[true, false])
        {
            (FlyingBall Launch, ShotStyle Style, float Freedom) spare = (default, default, Impossible);
            foreach (ShotWish wish in _family.Wishes.Where(wish => wish.Style.Scores() == scores))
            {
                Fulfil(wish, ref spare);
            }

            if (spare.Freedom > Impossible && !_flights.Exists(flight => ServesEveryChance(flight, scores)))
            {
                _flights.Add(Record(spare.Launch, spare.Style, new Extent(0, 100)));
            }
        }

        return _flights;
    }

    public static bool ServesEveryChance(BallAnimation flight, bool scores)
        => flight.goalIn == scores && flight is { goalInPercentMin: 0, goalInPercentMax: 100 };

    /// <summary>
    /// Remembers the best throw that some hand could not make cleanly, for sectors where nothing better exists.
    /// </summary>
    private void Fulfil(ShotWish wish, ref (FlyingBall Launch, ShotStyle Style, float Freedom) spare)
    {
        List<Look> looks = [];
        Fall fall = Fall.Draw(_sector, _chance);
        for (int attempt = 0; attempt < MostTries && looks.Count < wish.Count; attempt++)
        {
            float patience = attempt / (float)MostTries;
            FlyingBall launch = ShotThrow.Draw(_family, _hands.Draw(_chance), wish.Style, _chance, patience);
            float freedom = Judge(launch, wish.Style, spare.Freedom);
            if (freedom < 0)
            {
                if (freedom > spare.Freedom)
                {
                    spare = (launch, wish.Style, freedom);
                }

                continue;
            }

            Look look = Look.Of(_track);
            Vector3 toward = ShotThrow.Toward(launch.Position);
            bool isFitting = wish.Style.Scores() || fall.Suits(look, toward, patience);
            if (isFitting && !looks.Exists(other => look.Resembles(other, _family.Closeness)))
            {
                fall = Fall.Draw(_sector, _chance);
                looks.Add(look);
                _flights.Add(Record(launch, wish.Style, wish.Percent));
            }
        }
    }

    /// <summary>
    /// How freely every hand can make a throw: negative when the ball would cut into the basket on the way,
    /// <see cref="Impossible"/> when the throw did not come out as wished.
    /// </summary>
    private float Judge(FlyingBall launch, ShotStyle style, float leastOfInterest)
    {
        _thrower.Shoot(launch, _track, style);
        if (_track.Ending != Track.End.StillFlying
            || _track.NetDent > DeepestNetDent
            || ShotStyles.Seen(_track, ShotThrow.Toward(launch.Position)) != style)
        {
            return Impossible;
        }

        float freedom = style == ShotStyle.Air ? 0 : Freedom(leastOfInterest);
        if (freedom == Impossible)
        {
            return Impossible;
        }

        _thrower.FollowToRest(_track);
        bool landsRight = _family.Lands?.Holds(_track.Hits.Find(hit => hit.Part == Part.Floor).Position.X) ?? true;
        return _track.Ending == Track.End.AtRest && landsRight ? freedom : Impossible;
    }

    /// <summary>The least room that any hand has on its parabola to the first touch.</summary>
    private float Freedom(float leastOfInterest)
    {
        bool isClean = _track.Scores && (_track.Hits.Count == 0 || _track.GoalTime < _track.Hits[0].Time);
        float end = isClean ? _track.GoalTime : _track.Hits[0].Time;
        Vector3 touch = isClean ? _track.Samples.Find(sample => sample.Time >= end).Position : _track.Hits[0].Position;
        float slack = isClean ? CleanSlack : TouchSlack;
        float freedom = slack;
        foreach (Vector3 hand in _hands.All)
        {
            freedom = MathF.Min(freedom, Playback.LaunchGap(hand, touch, end) + slack);
            if (freedom < MathF.Min(0, leastOfInterest))
            {
                return Impossible;
            }
        }

        return freedom;
    }

    private BallAnimation Record(FlyingBall launch, ShotStyle style, Extent percent)
    {
        _thrower.Shoot(launch, _track);
        _thrower.FollowToRest(_track);
        int count = _flights.Count + 1;
        string name = _family.Call is { } call
            ? call + count
            : $"{_family.Name}_{_number:000}_{(style.Scores() ? 's' : 'f')}{count:00}_{style.ToString().ToLowerInvariant()}";
        BallAnimation flight = Scribe.Write(_track, name, _family.Type, _sector);
        (flight.goalInPercentMin, flight.goalInPercentMax) = (percent.Low, percent.High);
        if (_family.Catch is { } lead)
        {
            AddCatch(flight, lead);
        }

        return flight;
    }

    /// <summary>When a lob can be dunked, and from when on it can be caught like a miss if nobody has.</summary>
    private static void AddCatch(BallAnimation flight, Extent lead)
    {
        float rim = flight.FindEvent(Event.RimCollision)!.time;
        float caught = MathF.Max(rim - lead.Low, rim / 3);
        flight.AddEvent(MathF.Max(caught - lead.High, 0.02f), Event.ButtonCheck);
        flight.AddEvent(caught, Event.Alleyoop);

        float falls = flight.FindEventLast(Event.RimCollision)!.time;
        while (flight.GetPosition(falls + TimeStep).Y > flight.GetPosition(falls).Y)
        {
            falls += TimeStep;
        }

        flight.AddEvent(falls, Event.Rebound);
        flight.SortEventsByTime();
    }
}
