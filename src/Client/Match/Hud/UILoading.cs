using Sideline;

namespace Zanra;

/// <summary>The loading screen of the match, with everybody's progress.</summary>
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
