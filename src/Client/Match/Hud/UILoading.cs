using Sideline;

namespace Zanra;

/// <summary>The loading screen of the match, with everybody's progress.</summary>
[StandIn("The loading screen shows neither the players nor their progress.")]
public partial class UILoading : Component
{
    public bool Initialize() => true;

    public void FeedLoadingStates(LoadingStates states)
    {
    }

    public void FeedLocalProgressBar(uint progress)
    {
    }
}
