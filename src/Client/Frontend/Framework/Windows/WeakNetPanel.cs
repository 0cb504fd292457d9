/// <summary>The warning of a slow network, as a window above the screens.</summary>
public sealed class WeakNetPanel : KoWINUIBehaviour
{
    public WeakNetNotice Notice = null!;

    /// <inheritdoc/>
    public override void Open()
    {
        base.Open();
        Notice.Show((context as WeakNetContext)?.Words, Back);
    }
}
