using Sideline;

namespace Zanra;

/// <summary>The board with every player's points and skills.</summary>
[StandIn("The board with every player's points and skills is not shown.")]
public partial class UIBulletinBoard : Component
{
    public bool isInitialized;
    public UIObserverPopupScore? popUpScore;

    public void Initialize()
    {
    }
}
