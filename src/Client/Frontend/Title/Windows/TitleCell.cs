/*
 * Draws one title according to whether the user has earned and wears it, and passes Wear on to the
 * callback given to Show.
 */
using Sideline;

/// <summary>An honorary title: grey until it is earned.</summary>
public sealed class TitleCell : Component
{
    public DrawingView Picture = null!;
    public Label Name = null!;
    public SceneObject Worn = null!;
    public SceneObject Locked = null!;
    public Touchable WearButton = null!;

    /// <summary>
    /// Null until the first Show, so Wear does nothing before then.
    /// </summary>
    private Action? _wear;

    /// <summary>
    /// An earned title that is not worn gets the button; a worn one shows its mark instead.
    /// </summary>
    public void Show(int title, bool isWorn, Action<int, Component> wear)
    {
        _wear = () => wear(title, WearButton);
        bool isEarned = UsersDataManager.instance.titles.Contains(title);
        CommonFunc.SetUserGTitle(title, Picture, null);
        CommonFunc.SetGrey(Picture.Object, !isEarned);
        Name.Text = CommonFunc.SetUserGTitle(title);
        (Worn.Active, Locked.Active, WearButton.Object.Active) = (isWorn, !isEarned, isEarned && !isWorn);
    }

    public void Wear() => _wear?.Invoke();
}
