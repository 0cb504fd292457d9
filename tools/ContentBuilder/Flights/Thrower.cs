using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// Throws balls on an empty court and writes down what happens, with the same simulator that moves a free ball in the
/// game.
/// </summary>
internal sealed class Thrower
{
    private const float SampleStep = 0.008f;
    private const float RollingSampleStep = 0.04f;

    /// <summary>A ball this far below the ring, and falling, has nothing more to do with the basket.</summary>
    private const float Past = 0.75f;

    /// <summary>Nearer than this to anything the parabola is left to the simulator.</summary>
    private const float Near = 0.2f;

    private readonly CourtArea _area;
    private readonly float _longest;
    private readonly BallSimulator _simulator = new(BallMeasures.Radius)
    {
        Gravity = new Vector3(0, -Ballistics.Gravity, 0),
        RollingLoss = BallMeasures.RollingLoss,
    };

    private readonly NetFunnel _net = new(Basket.Rim);
    private readonly Dictionary<Solid, Part> _parts;
    private float _time;

    public Thrower(CourtArea area, float longest = 16)
    {
        (_area, _longest) = (area, longest);
        _parts = new Dictionary<Solid, Part>
        {
            [BoxOf(new Vector3(-60, -1, -60), new Vector3(60, 0, 160), Basket.FloorSurface)] = Part.Floor,
            [new RingSolid(Basket.Rim, Vector3.UnitY, Basket.RingRadius,
                Basket.Rod / 2)
            { Surface = Basket.RingSurface }] = Part.Ring,
            [BoxOf(Basket.BracketLow, Basket.BracketHigh, Basket.RingSurface)] = Part.Ring,
            [BoxOf(Basket.BoardLow, Basket.BoardHigh, Basket.BoardSurface)] = Part.Board,
            [BoxOf(Basket.PostLow, Basket.PostHigh, Basket.BoardSurface)] = Part.Post,
        };
        _simulator.Solids.AddRange(_parts.Keys);
        _simulator.Media.Add(_net);
    }

    /// <summary>
    /// Throws a shot and follows it until it is past the basket. Up to its first touch the air is left out: the game
    /// draws that way as a parabola, and the ball must arrive with a parabola's speed. Who wants one look only is
    /// spared the rest of a shot that cannot have it any more.
    /// </summary>
    public void Shoot(FlyingBall start, Track track, ShotStyle? wanted = null)
    {
        Begin(start, track);
        SetAir(false);
        FollowParabola(start, track);
        while (track.Ending == Track.End.StillFlying && !IsPast() && wanted?.IsRuledOut(track) != true)
        {
            Step(track);
        }
    }

    /// <summary>Throws a ball through the air and follows it until it rests.</summary>
    public void Throw(FlyingBall start, Track track)
    {
        Begin(start, track);
        SetAir(true);
        FollowToRest(track);
    }

    /// <summary>Goes on with the last ball until it rests.</summary>
    public void FollowToRest(Track track)
    {
        while (track.Ending == Track.End.StillFlying)
        {
            Step(track);
        }
    }

    private static BoxSolid BoxOf(Vector3 low, Vector3 high, Surface surface)
        => new((low + high) / 2, high - low, Quaternion.Identity) { Surface = surface };

    private void Begin(FlyingBall start, Track track)
    {
        track.Clear();
        track.Samples.Add(new Track.Sample(0, start.Position, Quaternion.Identity));
        _time = 0;
        _simulator.Restart();
        _simulator.Ball = start with { Rotation = Quaternion.Identity };
    }

    /// <summary>While nothing is near, the way is known without simulating it.</summary>
    private void FollowParabola(FlyingBall start, Track track)
    {
        float rate = start.Spin.Length();
        for (float time = SampleStep; time < _longest; time += SampleStep)
        {
            Vector3 position = Ballistics.Position(start.Position, start.Velocity, time);
            foreach (Solid solid in _simulator.Solids)
            {
                if (solid.IsWithin(position, BallMeasures.Radius + Near))
                {
                    return;
                }
            }

            Quaternion turn = rate > 0
                ? Quaternion.CreateFromAxisAngle(start.Spin / rate, rate * time)
                : Quaternion.Identity;
            _time = time;
            _simulator.Ball.Position = position;
            _simulator.Ball.Velocity = start.Velocity - new Vector3(0, Ballistics.Gravity * time, 0);
            _simulator.Ball.Rotation = turn;
            track.Samples.Add(new Track.Sample(time, position, turn));
        }
    }

    private bool IsPast() => _simulator.Ball.Velocity.Y < 0 && _simulator.Ball.Position.Y < Basket.Rim.Y - Past;

    private void SetAir(bool on)
    {
        _simulator.Drag = on ? BallMeasures.Drag : 0;
        _simulator.Lift = on ? BallMeasures.Lift : 0;
    }

    private void Step(Track track)
    {
        Vector3 before = _simulator.Ball.Position;
        float step = _simulator.Support is null ? SampleStep : RollingSampleStep;
        _time += _simulator.Step(MathF.Min(step, _longest - _time));
        Note(track, before);
        track.Samples.Add(new Track.Sample(_time, _simulator.Ball.Position, _simulator.Ball.Rotation));
        track.Ending = _simulator.IsAtRest ? Track.End.AtRest
            : _time >= _longest ? Track.End.Stuck
            : !_area.Holds(_simulator.Ball.Position) ? Track.End.LeftCourt
            : Track.End.StillFlying;
    }

    private void Note(Track track, Vector3 before)
    {
        Vector3 position = _simulator.Ball.Position;
        foreach (Strike strike in _simulator.Strikes)
        {
            track.Hits.Add(new Track.Hit(_time, _parts[strike.Solid], strike.Speed, position));
            SetAir(true);
        }

        if (before.Y >= Basket.Rim.Y && position.Y < Basket.Rim.Y && Basket.FlatDistance(position) < Basket.InnerRadius)
        {
            track.GoalTime = _time;
            SetAir(true);
        }

        if (_net.Reaches(before) && _net.Push != Vector3.Zero)
        {
            track.Pushes.Add((_time, _net.ForceOn(before)));
            track.NetDent = MathF.Max(track.NetDent, _net.Dent);
        }
    }
}
