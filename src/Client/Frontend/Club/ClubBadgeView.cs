using Sideline;

/// <summary>The badge of a club, which who belongs to none has not.</summary>
public sealed class ClubBadgeView : Component
{
    /// <summary>Ground, board and mark.</summary>
    public DrawingView[] Layers = [];

    public void Show(string badge)
    {
        Object.Active = badge.Length > 0;
        ClubBadge.Show(badge, Layers);
    }
}
