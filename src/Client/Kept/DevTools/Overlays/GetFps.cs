using Sideline;

/// <summary>Holds the frames a second for scripts. <see cref="FPSDisplay"/> is what counts them.</summary>
public sealed class GetFps : Component
{
    public static GetFps? Instance;

    public float UpdateInterval = 1;
    public float LastInterval;
    public float Fps;
    public Label? fpsValue;
}
