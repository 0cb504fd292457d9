using System.Collections;
using Sideline;

/// <summary>Starts the carousel below it on a certain slot.</summary>
public sealed class CenterViewPanel : Component
{
    public int initPageIndex;

    /// <summary>Whether it does so by itself, at the end of its first frame.</summary>
    public bool AuInit;

    public SkinScrollViewManager? _centerViewController { get; private set; }

    public void Init()
    {
        _centerViewController = Object.GetInChildren<SkinScrollViewManager>();
        _centerViewController?.Init();
        _centerViewController?.centerView?.GotoPage(initPageIndex, anim: true);
    }

    /// <summary>Nothing: the slots hear of the choice themselves.</summary>
    public void OnSelectItem()
    {
    }

    /// <inheritdoc/>
    protected override void OnCreated() => Run(InitAfterFrame());

    private IEnumerator InitAfterFrame()
    {
        yield return Wait.EndOfFrame;
        if (AuInit)
        {
            Init();
        }
    }
}
