using Sideline;

/// <summary>The bonus that a look gives, and the way to choose another.</summary>
[NeedsTweens("skin_attribute_show", "skin_attribute_hide")]
public sealed class ZanraGameSkinAttributeTip : View
{
    public shopCharacterBuyAttribute[] attributes = [];
    public SceneObject btn_change = null!;

    /// <summary>Whether it is shown.</summary>
    public bool tipState { get; private set; }

    public SkinData? skin_data { get; private set; }

    private bool IsForGood => skin_data is { } look
        && UsersDataManager.instance.IsHasSkin(look.id)
        && UsersDataManager.instance.skinDateDictionary.GetValueOrDefault(look.id) == 0;

    public void SetData(SkinData look)
    {
        skin_data = look;
        UpdateUI();
    }

    /// <summary>Shows the chosen bonus; a look without one shows none.</summary>
    public void UpdateUI()
    {
        SkinAddAttributeData? bonus = skin_data is { attr: > 0 } look
            ? look.skinAddAttributeList.ElementAtOrDefault(look.attr - 1)
            : null;
        foreach ((int row, shopCharacterBuyAttribute each) in attributes.Index())
        {
            each.Object.Active = row == 0 && bonus is not null;
        }

        if (bonus is not null)
        {
            attributes[0].Set(bonus.type - 1, bonus.value);
        }

        btn_change.Active = IsForGood;
    }

    /// <summary>Takes the look's record anew.</summary>
    public void ReUpdate()
    {
        skin_data = CharacterDataManager.instance.GetSkinDataByID(skin_data?.id ?? 0);
        UpdateUI();
    }

    public void Show() => Slide(true, "skin_attribute_show");

    public void Hide() => Slide(false, "skin_attribute_hide");

    /// <summary>Offers the other bonuses of a look that the player has for good.</summary>
    public void OnClickChange()
    {
        if (IsForGood
            && UsersDataManager.skinInfoList.Find(offer => offer.rewardData?.RewardKey == skin_data?.id) is { } offer)
        {
            KoPOPWINMgr.ShowPOPWin(new KoShopCharacterBuyPOPWinContext(
                (int)REWARDTYPE.SKIN, offer, actionAfter: ShowChange, isChangeAttr: true));
        }
    }

    /// <summary>The ratings of whoever is looked at have changed too.</summary>
    private void ShowChange()
    {
        ReUpdate();
        Ko_GameMyCharacters.instance?.Choose(Ko_GameMyCharacters.charID);
    }

    private void Slide(bool isShown, string tween)
    {
        tipState = isShown;
        CommonFunc.TweenRestartById(tween);
    }
}
