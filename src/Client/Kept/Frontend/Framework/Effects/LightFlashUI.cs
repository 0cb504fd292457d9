using Sideline;

/// <summary>Keeps the drawing of a flash of light for a script.</summary>
public sealed class LightFlashUI : Component
{
    public Drawing? m_Image;
}
