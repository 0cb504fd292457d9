using Sideline;

/// <summary>Gives one of the player's characters experience out of the bag.</summary>
public sealed class DrinksWin : KoWINUIBehaviour
{
    public DrawingView Portrait = null!;
    public Label Name = null!;
    public Label Level = null!;

    /// <summary>How far he is on the way to his next level.</summary>
    public Bar Progress = null!;
    public ScrollableAreaController Drinks = null!;

    /// <summary>The drinks in the bag.</summary>
    public static List<BackPackData> Own
        => UsersDataManager.instance.backpackList.FindAll(item => item.RewardType == REWARDTYPE.EXPBOOK);

    internal CharacterData? Hero => UsersDataManager.instance.GetPlayerById((context as DrinksWinContext)?.heroID ?? 0);

    public override void Refresh()
    {
        if (Hero is not { } hero)
        {
            return;
        }

        AssetBundleLoader.LoadSprite(Utile.PortraitOf(LineUp.SkinOf(hero.characterID).id), Portrait);
        Name.Text = CharacterDataManager.instance.GetLocalName(hero.characterID);
        Level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), hero.level);
        Progress.Value = Utile.GetPlayExpFloat(hero.characterID);
        Drinks.Refill(Own, this);
    }

    internal void Drink(BackPackData drink, Component asker) => Ask(
        Http.UseExpPotion(Sid, Hero?.characterID ?? 0, drink.RewardKey),
        _ =>
        {
            Refresh();
            UIContextMgr.NotifyCurrentUIUpdate();
        },
        asker);
}
