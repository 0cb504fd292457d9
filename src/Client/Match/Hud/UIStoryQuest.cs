using Sideline;

namespace Zanra;

/// <summary>The tasks of a story match.</summary>
public partial class UIStoryQuest : Component
{
    public void FadeIn()
    {
    }

    public void UpdateDisplayAll()
    {
    }
}
