using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// Throws the ball at the basket again and again: recorded flights of a type, each from a place that it serves, and
/// after the last type free balls that only the physics moves. Up and down go through the types, the space key throws
/// at once. The setting RANGE chooses where to begin, such as "DUNK" or "RANGE_SHOOT bounce".
/// </summary>
public sealed class BallRange : Component
{
    private const string Setting = "RANGE";
    private const string Folder = "ballanimations/";
    private const float Pause = 0.6f;
    private const float LongestFreeFlight = 6;

    /// <summary>The net that gives way.</summary>
    public NetCloth? Net;

    private readonly List<BallAnimation> _flights = [];
    private BallBehaviour.Type[] _types = [];
    private string _part = "";
    private int _type;
    private FlightPath? _flight;
    private float _time;

    private bool IsFree => _type == _types.Length;

    protected override void OnStart()
    {
        string[] wish = (Environment.GetEnvironmentVariable(Setting) ?? "RANGE_SHOOT").Split(' ');
        _part = wish.Length > 1 ? wish[1] : "";
        _flights.AddRange(Gallery.Library.Manifest.Assets
            .Where(path => path.Contains(Folder, StringComparison.OrdinalIgnoreCase)
                && path.Contains(_part, StringComparison.Ordinal))
            .Select(path => Gallery.Library.Load<BallAnimation>(path)!)
            .Where(flight => !flight.isPass));
        _types = [.. _flights.Select(flight => flight.type).Distinct().Order()];
        int asked = Array.FindIndex(_types, type => type.ToString() == wish[0]);
        _type = asked < 0 ? _types.Length : asked;
        Throw();
    }

    protected override void OnFrame()
    {
        int step = (Input.WasPressed(Key.Down) ? 1 : 0) - (Input.WasPressed(Key.Up) ? 1 : 0);
        if (step != 0 || Input.WasPressed(Key.Space))
        {
            _type = (_type + step + _types.Length + 1) % (_types.Length + 1);
            Throw();
        }

        _time += Time.Delta;
        if (_flight is null)
        {
            Net.OrNull()?.Feel(Transform.Position, Vector3.Zero);
        }
        else
        {
            _flight.Place(Transform, Net, _time);
        }

        if (_time > (_flight?.Duration ?? LongestFreeFlight) + Pause)
        {
            Throw();
        }
    }

    private void Throw()
    {
        _time = 0;
        RigidBody body = Get<RigidBody>()!;
        body.IsKinematic = !IsFree;
        if (IsFree)
        {
            _flight = null;
            Transform.Position =
                new Vector3(Chance.Show.Range(-5f, 5f), Chance.Show.Range(1f, 2.5f), Chance.Show.Range(5f, 11f));
            Vector3 target = Basket.Rim
                + new Vector3(Chance.Show.Range(-0.3f, 0.3f), 0, Chance.Show.Range(-0.3f, 0.3f));
            body.Push(Ballistics.LaunchVelocity(Transform.Position, target, Chance.Show.Range(0.9f, 1.3f)));
            return;
        }

        BallAnimation[] fitting = [.. _flights.Where(flight => flight.type == _types[_type])];
        _flight = new FlightPath(fitting[Chance.Show.Range(0, fitting.Length)]);
    }
}
