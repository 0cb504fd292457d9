/*
 * Copies the name, level and head picture of the current account into its views whenever UpdateUI
 * is called; it does not follow later changes by itself.
 */
using Sideline;

/// <summary>A small box that says who is logged in.</summary>
public sealed class UserInfo : Component
{
    public Label userName = null!;
    public Label userLv = null!;
    public DrawingView userHead = null!;

    public void UpdateUI()
    {
        UsersDataManager account = UsersDataManager.instance;
        (userName.Text, userLv.Text) = (Markup.Plain(account.playUserData.userName), $"{account.playUserData.level}");
        AssetBundleLoader.LoadSprite(Friends.HeadPath(account.headID), userHead);
    }
}
