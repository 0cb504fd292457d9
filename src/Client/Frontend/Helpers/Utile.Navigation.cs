/// <content>The ways into the lobby's screens.</content>
public static partial class Utile
{
    private const int LevelForTraining = 12;
    private const int FromLobby = 2;

    /// <summary>The tab of the shop that was last asked for.</summary>
    public static int tabIndex;
    public static int tabInnerIndex;

    public static void OpenStory() => LuaScriptMgr.Instance?.CallLuaFunction("StoryGlobal.LoadAndOpen");

    public static void OpenBackpack() => LuaScriptMgr.Instance?.CallLuaFunction("InventoryGlobal.LoadAndOpen");

    public static void OnBackpack() => UIContextMgr.Push(new KoBackpackContxt());

    public static void OpenCard() => KoPOPWINMgr.ShowPOPWin(new ZanraCardWinContext());

    public static void CloseCard() => KoPOPWINMgr.ClosePOPWIN(new ZanraCardWinContext());

    public static void CloseCardToMain() => KoPOPWINMgr.ClosePOPWinInsertToMainUI(new ZanraCardWinContext());

    public static void OpenGameClub() => UIContextMgr.Push(new GameClubContext());

    /// <summary>Opens the quests.</summary>
    public static void OnActiity() => UIContextMgr.Push(new ZanraGameQuestContext());

    /// <summary>Opens the ladder, once the account's standing is known.</summary>
    public static void GetRankGameUserInfoAfter() => UIContextMgr.Push(new Ko_GameLadderTournamentMainContext());

    /// <summary>Opens the choice of matches against people.</summary>
    public static void OpenRookie() => UIContextMgr.Push(new Ko_GameRookieModeContext());

    public static void OpenCharacter() => UIContextMgr.Push(new KoGameMyCharacterContext());

    public static void OpenShop(int tab, int innerTab) => OpenShop((Ko_GameShop.ShopTab)tab, innerTab);

    /// <summary>Has the scripts open the shop. One that is open only turns to its page for buying cash.</summary>
    public static void OpenShop(Ko_GameShop.ShopTab tab, int innerTab)
    {
        (tabIndex, tabInnerIndex) = ((int)tab, innerTab);
        Ko_GameShop? shop = Ko_GameShop.instance;
        bool isOpen = UIContextMgr.GetCurrentUIContext() is Ko_GameShopContext || shop?.Object.Active == true;
        if (tab == Ko_GameShop.ShopTab.Recharge && isOpen)
        {
            shop?.ClickTanb6();
        }
        else
        {
            LuaScriptMgr.Instance?.CallLuaFunction("ShopGlobal.LoadAndOpen", tabIndex, tabInnerIndex, 0);
        }
    }

    public static void OnShop() => UIContextMgr.Push(new Ko_GameShopContext(tabIndex, tabInnerIndex));

    /// <summary>
    /// Has the scripts fetch the account's standing and open the ladder, unless something speaks against it.
    /// </summary>
    public static void OpenLadder(Action? callback = null)
    {
        if (!LobbyGuard.IsOpen(FunTag.Function_Qualifying))
        {
            return;
        }

        PublicDataManager.instance.GameMode = PublicDataManager.GameModeBeforeWeakNet.QualifyingMode;
        if (!PublicDataManager.instance.IsShowWeakNetTip())
        {
            KoPOPWINMgr.ShowPOPWin(new WeakNetContext(Localization.Localize("TipInfo26")));
        }
        else if (LobbyGuard.IsIdle())
        {
            LuaScriptMgr.Instance?.CallLuaFunction("GameQualifyCtrl.GetRankGameUserInfo", FromLobby);
        }
    }

    /// <summary>Says from which level on a character can be trained, to those below it.</summary>
    public static void OpenTrain(int charID)
    {
        if (Account.playUserData.level < LevelForTraining)
        {
            KoGameMainUIStart.Toast("TrainingNeedsLevel", LevelForTraining);
        }
    }

    /// <summary>Nothing, unless a script takes its place.</summary>
    public static void OpenTrain()
    {
    }

    /// <inheritdoc cref="OpenTrain()"/>
    public static void OpenClub()
    {
    }

    /// <inheritdoc cref="OpenTrain()"/>
    public static void OnClub()
    {
    }

    /// <summary>Opens the quests of the day.</summary>
    public static void OpenAcivity() => OnActiity();
}
