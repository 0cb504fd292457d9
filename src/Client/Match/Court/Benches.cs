using Sideline;

namespace Zanra;

/// <summary>
/// The people on a court's benches: a few rise while a shot flies, and all of them cheer for a moment after a basket.
/// </summary>
public sealed class Benches : Component
{
    private const float CheerSeconds = 3;

    /// <summary>How many of them, from 0 to 1, can't keep their seats while a shot flies.</summary>
    private const float Eager = 0.3f;

    /// <summary>From nobody to everybody in half a second.</summary>
    private const float ChangeASecond = 2;

    private List<Scenery> _rows = [];
    private double _cheersUntil;
    private float _excitement;

    public void Cheer() => _cheersUntil = Time.Now + CheerSeconds;

    protected override void OnStart()
        => _rows = Object.GetAllInChildren<Scenery>().FindAll(scenery => scenery.Style == SceneryStyle.Card);

    protected override void OnFrame()
    {
        bool flies = Ball.Instance is { state.behaviour: BallBehaviour.ID.SHOOT };
        float wanted = Time.Now < _cheersUntil ? 1 : flies ? Eager : 0;
        float change = ChangeASecond * Time.Delta;
        _excitement += Math.Clamp(wanted - _excitement, -change, change);
        foreach (Scenery row in _rows)
        {
            row.Excitement = _excitement;
        }
    }
}
