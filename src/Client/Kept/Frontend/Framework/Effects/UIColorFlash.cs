using Sideline;

/// <summary>Remembers its object's image, and what that showed at first, for a script that flashes it.</summary>
public sealed class UIColorFlash : Component
{
    public DrawingView? m_Image { get; private set; }

    public Drawing? m_Texture { get; private set; }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        m_Image = Get<DrawingView>();
        m_Texture = m_Image?.Shown;
    }
}
