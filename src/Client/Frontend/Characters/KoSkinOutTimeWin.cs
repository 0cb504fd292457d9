using Sideline;

/// <summary>Says that the time of a look is over, and offers it for good.</summary>
public sealed class KoSkinOutTimeWin : KoWINUIBehaviour
{
    public Label Words = null!;
    public CharacterFigure Bust = null!;

    private int Skin => (context as KoSkinOutTimeWinContext)?.SkinID ?? 0;

    /// <summary>
    /// Tells once of each look whose time is over, the first to end first. So the end of the last that was told of says
    /// also in a later run which are still to tell of.
    /// </summary>
    public static void TellOfTheNext()
    {
        UsersDataManager account = UsersDataManager.instance;
        string told = $"LookOver_{account.playUserData.uid}";
        string toldLook = $"{told}_Look";
        (long, int) last = (Preferences.Current.Get(told, 0), Preferences.Current.Get(toldLook, int.MaxValue));
        if (account.GetSkinListOutTime()
            .Where(id => EndOf(id).CompareTo(last) > 0 && account.IsShownSkinOutDateTipDic.GetValueOrDefault(id))
            .OrderBy(EndOf)
            .FirstOrDefault() is not 0 and int over)
        {
            account.IsShownSkinOutDateTipDic[over] = false;
            Preferences.Current.Set(told, (int)account.skinDateDictionary[over]);
            Preferences.Current.Set(toldLook, over);
            KoPOPWINMgr.ShowPOPWin(new KoSkinOutTimeWinContext(over));
        }

        // Two may end in the same second.
        (long, int) EndOf(int id) => (account.skinDateDictionary[id], id);
    }

    public override void Refresh()
    {
        if (CharacterDataManager.instance.GetSkinDataByID(Skin) is { } look)
        {
            Bust.Show(look.model);
            Words.Text = string.Format(
                Localization.Localize("LOOK_OVER_WORDS"), Utile.GetNickName(look), Utile.GetCharacterName(look));
        }
    }

    /// <summary>The player wants to keep it.</summary>
    public void OnClickOK()
    {
        Back();
        if (UsersDataManager.skinInfoList.Find(offer => offer.rewardData?.RewardKey == Skin) is { } offer)
        {
            Ko_GameShop.Sell(offer);
        }
    }
}
