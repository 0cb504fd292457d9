using System.Numerics;
using Sideline;

/// <summary>Lets its object drift about, along each axis out of step with the others.</summary>
public sealed class FxRandomPosition : Component
{
    // How strongly it drifts along each axis; the square of the frame's seconds makes metres of it.
    public float x = 5;
    public float y = 5;
    public float z = 5;

    private Vector3 _phase;

    protected override void OnStart()
        => _phase = new Vector3(Chance.Show.Range(0, x), Chance.Show.Range(0, y), Chance.Show.Range(0, z));

    protected override void OnFrame() => Transform.Position
        += Vector3.Sin(_phase + new Vector3((float)Time.Now)) * new Vector3(x, y, z) * Time.Delta * Time.Delta;
}
