using System.Collections;
using Sideline;

/// <summary>A window that is known by the name of its class and owns its object, for scripts.</summary>
public abstract partial class UIWindowMgr
{
    private const double LongestLoad = 10;

    public string WindowName;

    /// <summary>Its template.</summary>
    public string UIPath = "";

    public WindowType WindowType;
    public WindowMode WindowMode;
    public WindowCollider WindowCollider;

    /// <summary>Its object; none until it is first shown.</summary>
    public SceneObject? gameObject;

    /// <summary>Whether the object was loaded across frames.</summary>
    protected bool IsAsyncUI;

    protected bool IsActived;

    private object? mData;

    protected UIWindowMgr(WindowType type, WindowMode mode, WindowCollider collider)
    {
        (WindowType, WindowMode, WindowCollider) = (type, mode, collider);
        WindowName = GetType().ToString();
        UIWindowBind.Bind();
    }

    public Transform? transform => gameObject.OrNull()?.Transform;

    /// <summary>What it was last shown with.</summary>
    public object? Data => mData;

    /// <summary>Its object has been made.</summary>
    public virtual void Awake(SceneObject? go)
    {
    }

    /// <summary>Lets it be seen.</summary>
    public virtual void Active()
    {
        gameObject.OrNull()?.Active = true;
        IsActived = true;
    }

    /// <summary>Hides it and forgets what it was shown with.</summary>
    public virtual void Hide()
    {
        mData = null;
        IsActived = false;
        gameObject.OrNull()?.Active = false;
    }

    /// <summary>Shows its data anew.</summary>
    public virtual void Refresh()
    {
    }

    /// <summary>Whether it is shown.</summary>
    public bool IsActive() => gameObject.OrNull()?.Active == true || IsActived;

    /// <summary>Always: every window is a step of the way back.</summary>
    public bool CheckIfNeedBack() => true;

    /// <summary>Loads it if need be, and shows it.</summary>
    public void Show()
    {
        if (gameObject == null && UIPath.Length > 0)
        {
            if ((delegateSyncLoadUI ?? AssetBundleLoader.LoadPrefab)(UIPath) is not { } template)
            {
                Log.Error("[UI] can't sync load your ui prefab.");
                return;
            }

            Take(template, isAsync: false);
        }

        Appear();
    }

    /// <summary>Loads it across frames if need be, shows it, and calls back.</summary>
    public void Show(Action? callBack) => UIRoot.Instance?.Run(AsyncShow(callBack));

    /// <summary>Takes an object as its own and puts it under the root of all windows.</summary>
    public void AnchorUIGameObject(SceneObject? ui)
    {
        if (UIRoot.Instance != null && ui != null)
        {
            gameObject = ui;
            ui.MoveUnder(UIRoot.Instance.Object);
        }
    }

    private void Take(Template? template, bool isAsync)
    {
        SceneObject? made = template?.Copy();
        AnchorUIGameObject(made);
        Awake(made);
        IsAsyncUI = isAsync;
    }

    private void Appear()
    {
        Active();
        Refresh();
        PopNode(this);
    }

    private IEnumerator AsyncShow(Action? callBack)
    {
        if (gameObject != null || UIPath.Length == 0)
        {
            Appear();
            callBack?.Invoke();
            yield break;
        }

        bool isLoading = true;
        (delegateAsyncLoadUI ?? LoadFromBundle)(UIPath, template =>
        {
            Take(template, isAsync: true);
            isLoading = false;
            Appear();
            callBack?.Invoke();
        });
        double end = Engine.Current.Clock.Real + LongestLoad;
        yield return Wait.Until(() => !isLoading || Engine.Current.Clock.Real >= end);
        if (isLoading)
        {
            Log.Error("[UI] WTF async load your ui prefab timeout!");
        }
    }
}
