/// <summary>
/// The warning of a slow network, as a window that is shown by its id with the words as its parameter.
/// </summary>
public sealed class WeakNetWindow : UIWindow
{
    public WeakNetNotice Notice = null!;

    /// <inheritdoc/>
    public override void ShowUI(params object?[]? param_)
    {
        base.ShowUI(param_);
        Notice.Show(param_?.FirstOrDefault()?.ToString(), () => UIWindowManager.instance.HideUI(CurEUIID));
    }
}
