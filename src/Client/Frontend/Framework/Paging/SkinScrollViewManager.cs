using System.Collections;
using Sideline;

/// <summary>The settings and events of the carousel on its object.</summary>
public sealed class SkinScrollViewManager : CentringManager
{
    /// <summary>Half the distance from one slot to the next.</summary>
    public float interval = 40;

    public SkinScrollViewManager() => clickItemToCenter = true;

    /// <summary>The carousel, once it was started.</summary>
    public CenterView? centerView { get; private set; }

    public void Init() => centerView = Get<CenterView>()?.Init();

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (autoInit)
        {
            Run(InitAfterFrame());
        }
    }

    private IEnumerator InitAfterFrame()
    {
        yield return Wait.EndOfFrame;
        Init();
    }
}
