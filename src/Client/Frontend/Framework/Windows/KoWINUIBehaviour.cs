using System.Collections;
using Sideline;

/// <summary>The view of a window above the screens. An override of a step calls the base first.</summary>
[Patchable]
public class KoWINUIBehaviour : View
{
    private const double SecondsToLeave = 0.1;

    /// <summary>The template that it was made from.</summary>
    public string m_loadPath = "";

    /// <summary>How much more often it was shown than closed.</summary>
    public int reference;

    private bool firstAwake;
    private Routine? _leaving;
    private List<Touchable> _silenced = [];

    /// <summary>What it was opened with; none until the manager has placed it.</summary>
    public WUIContext? context { get; set; }

    /// <inheritdoc cref="Context.Tab"/>
    public int Tab { get => context?.Tab ?? 0; set => context?.Tab = value; }

    /// <summary>Whether <see cref="UIAwake"/> has run.</summary>
    public bool isFirstAwake { get => firstAwake; set => firstAwake = value; }

    /// <summary>Once, when it has been loaded.</summary>
    public virtual void UIAwake()
    {
        firstAwake = true;
        m_loadPath = context?.LoadPath ?? m_loadPath;
    }

    /// <summary>The window is shown. What <see cref="Refresh"/> needs is set before the base is called.</summary>
    public virtual void Open()
    {
        TurnPage();
        ScrollableAreaController.ClearBelow(Object);
        PlayOpenAni();
        Refresh();
    }

    /// <summary>Shows what there is now: at every opening, and when it has changed.</summary>
    public virtual void Refresh()
    {
    }

    /// <summary>It was closed, and is seen for a moment longer.</summary>
    public virtual void Close()
    {
        TurnPage();
        PlayCloseAni();
    }

    /// <summary>Begins the motion with which it comes.</summary>
    public virtual void PlayOpenAni()
    {
    }

    /// <summary>Begins the motion with which it goes.</summary>
    public virtual void PlayCloseAni()
    {
    }

    /// <summary>Opens the rules window with this window's help.</summary>
    public virtual void OpenHelp() => context?.OpenHelp();

    /// <summary>Has the manager close it: what a close button calls.</summary>
    public void Back()
    {
        if (context is not null)
        {
            KoPOPWINMgr.ClosePOPWIN(context);
        }
    }

    /// <summary>Lets it be seen, also when it was just about to go.</summary>
    public void Show()
    {
        // One that is on its way out begins anew, so that its opening motions take over from the closing ones.
        if (_leaving is { IsRunning: true })
        {
            Object.Active = false;
        }

        _silenced.ForEach(control => control.Interactable = true);
        _silenced = [];
        Object.Active = true;
    }

    /// <summary>Hides it after a moment, in which nothing in it answers: a double click would count twice.</summary>
    public void Hide()
    {
        if (Object.ActiveInScene)
        {
            _silenced.AddRange(Object.GetAllInChildren<Touchable>().FindAll(control => control.Interactable));
            _silenced.ForEach(control => control.Interactable = false);
            _leaving = Run(Leave());
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed() => KoPOPWINMgr.Forget(this);

    private IEnumerator Leave()
    {
        yield return Wait.Seconds(SecondsToLeave);
        Object.Active = false;
    }
}
