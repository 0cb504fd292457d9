using Sideline;

/// <summary>The view of a screen. The stack of screens calls its steps; an override calls the base first.</summary>
[Patchable]
public class KoUIBehaviour : View
{
    /// <summary>When the screen cache last handed it out.</summary>
    public int callIndex;

    /// <summary>The template that it was made from.</summary>
    public string m_loadPath = "";

    /// <summary>How many entries of the stack stand for it.</summary>
    public int reference;

    /// <summary>How often it was opened; 0 for one that was only loaded ahead.</summary>
    public int employCount;

    /// <summary>Whether it stays loaded though nothing refers to it.</summary>
    public bool Eventlock;

    private readonly Dictionary<(SceneObject Parent, string Path), SceneObject?> findCacheTable = [];
    private bool firstAwake;

    /// <summary>The entry of the stack that it shows. A view that the cache makes has it before its first step.</summary>
    public UIContext? context { get; set; }

    /// <inheritdoc cref="Context.Tab"/>
    public int Tab { get => context?.Tab ?? 0; set => context?.Tab = value; }

    /// <inheritdoc cref="Context.Picked"/>
    public int Picked { get => context?.Picked ?? 0; set => context?.Picked = value; }

    /// <summary>Whether <see cref="UIAwake"/> has run.</summary>
    public bool IsFirstAwake { get => firstAwake; set => firstAwake = value; }

    public Transform selfTran => Transform;

    public PlaceRect rectTransform => PlaceRect.Of(Object);

    /// <summary>Always 0: screens do not expire.</summary>
    public float deadTime => 0;

    /// <summary>Once, at the first opening.</summary>
    public virtual void UIAwake()
    {
        firstAwake = true;
        if (m_loadPath.Length == 0)
        {
            m_loadPath = context?.LoadPath ?? "";
        }
    }

    /// <summary>Before every opening.</summary>
    public virtual void UIStart() => TopMain.NotifyTopMainUpdate();

    /// <summary>Builds its content anew, for buttons and scripts.</summary>
    public virtual void Recovery()
    {
    }

    /// <summary>The screen was pushed. What <see cref="Refresh"/> needs is set before the base is called.</summary>
    public virtual void Open()
    {
        ScrollableAreaController.ClearBelow(Object);
        Appear("UIContextGlobal.OpenUI");
    }

    /// <summary>The player came back to this screen.</summary>
    public virtual void Reopen() => Appear("UIContextGlobal.ReopenUI");

    /// <summary>Shows what there is now: at every opening, when the player comes back, and when it has changed.</summary>
    public virtual void Refresh()
    {
    }

    /// <summary>What it shows has changed.</summary>
    public virtual void KoUIUpdate() => Refresh();

    /// <summary>Another screen covers this one.</summary>
    public virtual void Stop() => PlayStopAni();

    /// <summary>Every frame while it is open.</summary>
    public virtual void UIUpdate()
    {
    }

    /// <summary>The player left this screen.</summary>
    public virtual void Close()
    {
        PlayStopAni();
        ZanraGameImageBGLoader.instance?.SetBG();
    }

    /// <summary>Begins the motion with which it comes.</summary>
    public virtual void PlayOpenAni()
    {
    }

    /// <summary>Begins the motion with which it goes.</summary>
    public virtual void PlayStopAni()
    {
    }

    /// <summary>Opens the rules window with this screen's help.</summary>
    public virtual void OpenHelp() => context?.OpenHelp();

    /// <summary>The motion with which it came has ended.</summary>
    public virtual void AnimationOpenFinish()
    {
    }

    /// <summary>The screen has been hidden.</summary>
    public virtual void AnimationCloseFinish()
    {
    }

    /// <summary>Goes back to the screen before: what a back button calls.</summary>
    public void Back() => UIContextMgr.Pop();

    /// <summary>Lets it be seen.</summary>
    public void Show() => Object.Active = true;

    /// <summary>Hides it, unless it is the open screen.</summary>
    public void Hide()
    {
        if (Object.Active && context?.m_Behaviour != KoWinBehaviour.Open)
        {
            Object.Active = false;
            AnimationCloseFinish();
        }
    }

    /// <summary>Ends it; the next opening loads it again.</summary>
    public void DestroySelf() => Object.Destroy();

    /// <summary>Ends it if nothing refers to it and nothing holds it.</summary>
    public void OldDead()
    {
        if (reference < 1 && !Eventlock)
        {
            Log.Info(Object.Name + " 自然消亡");
            DestroySelf();
        }
    }

    /// <summary>Nothing: screens do not expire.</summary>
    public void SetDeadTime()
    {
    }

    /// <summary>The object at a path below it. The first answer is kept, also that there is none.</summary>
    public new SceneObject? Find(string pathName) => Find(Object, pathName);

    /// <summary>The object at a path below another. The first answer is kept, also that there is none.</summary>
    public SceneObject? Find(SceneObject parent, string pathName)
    {
        if (!findCacheTable.TryGetValue((parent, pathName), out SceneObject? found))
        {
            findCacheTable[(parent, pathName)] = found = parent.Find(pathName);
        }

        return found;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (context?.m_Behaviour == KoWinBehaviour.Open)
        {
            UIUpdate();
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed()
    {
        KoNoScenceWinMgr.Forget(this);
        findCacheTable.Clear();
    }

    private void Appear(string scriptFunction)
    {
        TurnPage();
        LuaManager?.CallLuaFunction(scriptFunction, context);
        if (!firstAwake)
        {
            UIAwake();
        }

        PlayOpenAni();
        ZanraGameImageBGLoader.instance?.SetBG();
        Refresh();
    }
}
