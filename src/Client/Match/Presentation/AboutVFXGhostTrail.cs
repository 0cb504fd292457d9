using Sideline;

/// <summary>The fading copies that a special move leaves behind.</summary>
public partial class AboutVFXGhostTrail : Component
{
    public bool openGhostTrail;
}
