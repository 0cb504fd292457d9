using Sideline;

/// <summary>A window that <see cref="UIWindowManager"/> shows by its id.</summary>
public class UIWindow : Component
{
    public UIType UIType = new();
    public EUIID CurEUIID;

    /// <summary>Where going back leads when no way back is known.</summary>
    public EUIID BeforeUIID;

    /// <summary>Of the windows that another took the place of, the lowest comes back.</summary>
    public int CurrentDepth { get; set; } = 1;

    public EUIID GetUIID => CurEUIID;

    public EUIID GetBeforeUIID => BeforeUIID;

    public Transform ThisTrans => Transform;

    /// <summary>Whether it is a step of the way back.</summary>
    public bool IsNeedUpdateStack => UIType is { RootType: EUIRootType.Normal, ShowMode: not EShowUIMode.NoReturn };

    /// <summary>Sets its words in the player's language.</summary>
    public virtual void InitLanguageText()
    {
    }

    /// <summary>Once, when it is made.</summary>
    public virtual void InitUIOnAwake() => InitUIData();

    /// <summary>Sets its id and kind, where its template does not.</summary>
    public virtual void InitUIData()
    {
    }

    /// <summary>Forgets what it showed.</summary>
    public virtual void Reset()
    {
    }

    /// <summary>Lets it be seen, with whatever its kind wants to know.</summary>
    public virtual void ShowUI(params object?[]? param_) => Object.Active = true;

    /// <summary>Hides it, and then calls back.</summary>
    public virtual void HideUI(DelAfterHideUI? del = null)
    {
        this.OrNull()?.Object.Active = false;
        del?.Invoke();
    }

    /// <summary>Ends it, where its kind does.</summary>
    public virtual void DestroyUI()
    {
    }

    /// <summary>The window is about to be destroyed.</summary>
    public virtual void BeforeDestroy()
    {
    }

    /// <summary>Plays its sound.</summary>
    public virtual void PlayAudio()
    {
    }

    /// <inheritdoc/>
    protected override void OnCreated() => InitUIOnAwake();
}
