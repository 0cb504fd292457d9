using Sideline;
using Zanra;

/// <summary>A ball that flies one recorded flight again and again, with its way drawn into the air.</summary>
public sealed class FlownBall : Component
{
    private const float Pause = 0.6f;
    private const float Step = 1 / 60f;

    private FlightPath? _way;
    private float _time;

    /// <summary>The net that feels the ball.</summary>
    public NetCloth? Net;

    /// <summary>Shows the way.</summary>
    public Ribbon Path = null!;

    /// <summary>What it flies.</summary>
    public BallAnimation? Flight { get; private set; }

    /// <summary>Begins a flight.</summary>
    public void Fly(BallAnimation flight)
    {
        Flight = flight;
        _way = new FlightPath(flight);
        _time = 0;
        Path.Points.Clear();
        for (float time = 0; time < _way.Duration; time += Step)
        {
            Path.Points.Add(_way.PositionAt(time));
        }
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (_way is not null)
        {
            _time = _time > _way.Duration + Pause ? 0 : _time + Time.Delta;
            _way.Place(Transform, Net, MathF.Min(_time, _way.Duration));
        }
    }
}
