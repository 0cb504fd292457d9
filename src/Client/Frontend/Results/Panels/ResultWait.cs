using Sideline;

/// <summary>Says that the back end is being waited for, and after a while offers to ask it again.</summary>
public sealed class ResultWait : Component
{
    private const double PatientSeconds = 5;

    /// <summary>What is seen at first.</summary>
    public SceneObject Patient = null!;

    /// <summary>What is seen when the answer is late.</summary>
    public SceneObject Late = null!;

    private double _since;

    /// <summary>The player wants the back end to be asked again.</summary>
    public Signal Asked { get; } = new();

    /// <summary>Asks again, and is patient once more.</summary>
    public void Retry()
    {
        OnEnabled();
        Asked.Raise();
    }

    protected override void OnEnabled()
    {
        _since = Time.Real;
        OnFrame();
    }

    protected override void OnFrame()
    {
        Late.Active = Time.Real - _since > PatientSeconds;
        Patient.Active = !Late.Active;
    }
}
