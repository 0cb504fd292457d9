using Sideline;

/// <summary>Zooms the camera on its object along a curve, from the moment that it is switched on.</summary>
public partial class FOVController : Component
{
    /// <summary>The field of view in degrees, over seconds.</summary>
    public Curve curve = new();

    private float elapsed;

    protected override void OnEnabled() => elapsed = 0;

    // Late, so that the frame in which the camera is switched on does not show the end of the last zoom.
    protected override void OnLateFrame()
    {
        elapsed += Time.Delta;
        Get<Camera>()?.FieldOfView = curve.At(elapsed);
    }
}
