using Sideline;

/// <summary>
/// Says that the time of a look is over, or soon will be, and offers it for good. The first look stands for the player himself.
/// </summary>
public sealed class KoSkinOutTimeWin : KoWINUIBehaviour
{
    public Label Title = null!;
    public Label Words = null!;
    public CharacterFigure Bust = null!;

    private int Skin => (context as KoSkinOutTimeWinContext)?.SkinID ?? 0;

    /// <summary>Tells once of each look whose time is over, and once of each that has only hours left.</summary>
    public static void TellOfTheNext()
    {
        UsersDataManager account = UsersDataManager.instance;
        if (TakeNext("LookOver", account.GetSkinListOutTime().Where(
            id => account.IsShownSkinOutDateTipDic.GetValueOrDefault(id))) is not 0 and int over)
        {
            account.IsShownSkinOutDateTipDic[over] = false;
            KoPOPWINMgr.ShowPOPWin(new KoSkinOutTimeWinContext(over));
        }
        else if (TakeNext("LookEnds", account.GetSkinListNearEndTime().Where(account.IsTestSkin)) is not 0 and int ending)
        {
            KoPOPWINMgr.ShowPOPWin(new KoSkinOutTimeWinContext(ending));
        }
    }

    public override void Refresh()
    {
        if (CharacterDataManager.instance.GetSkinDataByID(Skin) is { } look)
        {
            Bust.Show(look.model);
            UsersDataManager account = UsersDataManager.instance;
            bool isOver = !account.IsTestSkin(Skin);
            long left = account.skinDateDictionary.GetValueOrDefault(Skin) - UsersDataManager.now_dt;
            string news = (IsPlayer(look) ? "TRIAL" : "LOOK") + (isOver ? "_OVER" : "_ENDS");
            Title.Text = Localization.Localize(news);
            Words.Text = string.Format(
                Localization.Localize($"{news}_WORDS"),
                Utile.GetNickName(look),
                Utile.GetCharacterName(look),
                TimeManager.GetShortTime2((int)left).Trim());
        }
    }

    /// <summary>The player wants to keep it.</summary>
    public void OnClickOK()
    {
        Back();
        ShopBaseInfo? offer = CharacterDataManager.instance.GetSkinDataByID(Skin) is { } look && IsPlayer(look)
            ? UsersDataManager.playerInfoList.Find(offer => offer.rewardData?.RewardKey == look.playerID)
            : UsersDataManager.skinInfoList.Find(offer => offer.rewardData?.RewardKey == Skin);
        if (offer is not null)
        {
            Ko_GameShop.Sell(offer);
        }
    }

    private static bool IsPlayer(SkinData look) => look.skinIndex == SkinData.First;

    /// <summary>
    /// The first to end of some looks that was not told of yet, or 0. The end of the last that was told of is kept, so it
    /// says also in a later run which are still to tell of.
    /// </summary>
    /// <param name="news">What is told of them.</param>
    /// <param name="looks">Those of which it can be told.</param>
    private static int TakeNext(string news, IEnumerable<int> looks)
    {
        UsersDataManager account = UsersDataManager.instance;
        string told = $"{news}_{account.playUserData.uid}";
        string toldLook = $"{told}_Look";
        (long, int) last = (Preferences.Current.Get(told, 0), Preferences.Current.Get(toldLook, int.MaxValue));
        int next = looks.Where(id => EndOf(id).CompareTo(last) > 0).OrderBy(EndOf).FirstOrDefault();
        if (next != 0)
        {
            Preferences.Current.Set(told, (int)account.skinDateDictionary[next]);
            Preferences.Current.Set(toldLook, next);
        }

        return next;

        // Two may end in the same second.
        (long, int) EndOf(int id) => (account.skinDateDictionary[id], id);
    }
}
