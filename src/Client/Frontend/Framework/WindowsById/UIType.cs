using Sideline;

/// <summary>The kind of a window that is shown by its id.</summary>
[TemplateRecord]
public sealed class UIType
{
    /// <summary>Whether showing it forgets the way back.</summary>
    public bool IsResetReturnUIInfo;

    public EUIRootType RootType = EUIRootType.Normal;
    public EShowUIMode ShowMode;
}
