using Sideline;

/// <summary>
/// A character in a list of all: whom the player has, with his level and the star of a favourite, and whom he has not,
/// with his price.
/// </summary>
public sealed class CharacterCell : ScrollableCell<CharacterData>
{
    public PlayerCard Card = null!;
    public Panel Back = null!;

    /// <summary>Covers whom the player has not.</summary>
    public SceneObject Lock = null!;
    public SceneObject Star = null!;
    public Icon StarSign = null!;

    /// <summary>Whether the screen looks at him.</summary>
    public override bool IsSelected => dataObject is CharacterData character
        && character.characterID == Ko_GameMyCharacters.charID;

    private Ko_GameMyCharacters? Screen => objects is [Ko_GameMyCharacters screen] ? screen : null;

    /// <summary>He was clicked.</summary>
    public void Pick() => Screen?.Choose(Item.characterID);

    /// <summary>His star was clicked. Whoever is looked at is marked, so that must be him.</summary>
    public void Mark()
    {
        bool isMarked = UsersDataManager.instance.IsSettedOftenUse(Item.characterID);
        Pick();
        Screen?.SetMarkedPlayer(!isMarked, Star.Get<Touchable>());
    }

    protected override void Show(CharacterData character)
    {
        bool isOwned = character.IsOwnerCharacter;
        Back.Style = isOwned ? "card-gold" : "card";
        Card.Show(LineUp.SkinOf(character.characterID), isOwned ? Standing(character) : PriceOf(character));
        (Lock.Active, Star.Active) = (!isOwned, isOwned);
        StarSign.Id = UsersDataManager.instance.IsSettedOftenUse(character.characterID) ? "star" : "star-empty";
    }

    /// <summary>
    /// Who has two prices can be had for either. One that the player can pay stands out. The shop may sell him for less.
    /// </summary>
    private static string PriceOf(CharacterData character)
    {
        ShopBaseInfo? offer = UsersDataManager.playerInfoList.Find(
            each => each.rewardData?.RewardKey == character.characterID);
        string coins = Price(PaymentType.Coin, character.coin);
        string gems = Price(PaymentType.Cash, character.cash);
        return coins.Length > 0 && gems.Length > 0
            ? $"{coins} {string.Format(Localization.Localize("SHOP_OR"), gems)}"
            : coins + gems;

        string Price(PaymentType type, int full)
        {
            int value = offer?.SetCountPrice(full) ?? full;
            string price = value > 0 ? new KoGameCurrency(type, value).Text : "";
            return value > 0 && Utile.CheckBanlanceEnough(type, value) ? $"[mint]{price}[/]" : price;
        }
    }

    /// <summary>His level, and what is left of a trial.</summary>
    private static string Standing(CharacterData character)
    {
        string level = string.Format(Localization.Localize("LOBBY_LEVEL"), character.Level);
        return character.end_time == 0
            ? level
            : $"{level}  [:timer] {TimeManager.GetShortTime((int)(character.end_time - UsersDataManager.now_dt))}";
    }
}
