using Sideline;

/// <summary>Lets the brightness and the range of the light beside it follow curves.</summary>
public sealed class FxPointLightControl : Component
{
    public bool useIntensityCurve;
    public Curve lightIntensity = new();
    public float maxIntensity = 1;
    public bool useLightRangeCurve;
    public Curve lightRange = new();
    public float maxRange = 10;

    /// <summary>The seconds in which the curves run from 0 to 1.</summary>
    public float times = 1;

    private PointLight? _light;
    private double _began;

    protected override void OnEnabled() => (_light, _began) = (Get<PointLight>(), Time.Now);

    protected override void OnFrame()
    {
        if (_light != null)
        {
            float share = (float)(Time.Now - _began) / times;
            _light.Intensity = useIntensityCurve ? maxIntensity * lightIntensity.At(share) : _light.Intensity;
            _light.Range = useLightRangeCurve ? maxRange * lightRange.At(share) : _light.Range;
        }
    }
}
