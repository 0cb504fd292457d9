/// <content>The ways from the main screen to all others. The numbers tell the back end where a player went.</content>
public sealed partial class ZanraGame_Main
{
    /// <summary>
    /// Handed to Toast by the entries here that open no screen yet; EnterAchievment reaches it
    /// through ShowSignUp.
    /// </summary>
    private const string NotYet = "HERODETAILINFO1";

    /// <summary>
    /// Read anew at each use, so a guard sees the touches of the moment in which the button's
    /// method runs.
    /// </summary>
    private static bool OneFinger => LobbyGuard.IsSingleTouch;

    /// <summary>
    /// The order of the guards matters: with a second finger down, &amp;&amp; stops before IsOpen,
    /// which may tell the player that the feature is closed.
    /// </summary>
    public void EnterMyPlayer()
        => Go(OneFinger && LobbyGuard.IsOpen(FunTag.Function_Players), new KoGameMyCharacterContext(), "2001001");

    public void EnterFriend() => Go(OneFinger, new ZanraGameFriendContext());

    /// <summary>
    /// Opens the same screen as EnterFriend, but reports it; EnterFriend leaves the last reported
    /// number in place.
    /// </summary>
    public void OnEnterFriend() => Go(OneFinger, new ZanraGameFriendContext(), "2012001");

    public void OnOpenMail() => Go(OneFinger, new ZanraGameMailContext(), "2013001");

    public void ShowSettingPanel() => Go(true, new SettingWindowUIContext());

    public void OnShowSetting() => Go(OneFinger, new SettingWindowUIContext(), "2011001");

    public void ShowRanking() => Go(true, new RankPanelContext());

    public void OnEnterCoach() => Go(true, new Ko_GameCoachContext());

    public void EnterGameReplay() => Go(OneFinger && LobbyGuard.IsIdle(), new Ko_GameReplayContext(), "2006001");

    public void EnterCustomMode() => Go(LobbyGuard.IsIdle(), new Ko_GameTeamReadyContext(true));

    public void EnterJoyMode() => Go(LobbyGuard.IsOpen(FunTag.Function_Joy), new ZanraGameJoyModeContext());

    /// <summary>Leads to the matches against people. On a slow network the first press only warns.</summary>
    public void EntergameRookieMode()
    {
        // Checked by hand rather than through Do, because what follows has two outcomes with
        // guards of their own.
        if (!OneFinger || !LobbyGuard.IsOpen(FunTag.Function_MultiPlayer))
        {
            return;
        }

        // Set before the network is asked about, and it stays set even if the player gets the
        // warning or IsIdle then refuses.
        PublicDataManager.instance.GameMode = PublicDataManager.GameModeBeforeWeakNet.BattleMode;
        // Read the branches with care: true leads on to the choice of modes, false brings up the
        // warning.
        if (PublicDataManager.instance.IsShowWeakNetTip())
        {
            Go(LobbyGuard.IsIdle(), new Ko_GameRookieModeContext(), "2008001");
        }
        else
        {
            // Neither asks IsIdle nor reports a number, as the player has not gone anywhere.
            UIWindowManager.instance.ShowUI(EUIID.WeakNetWindow, Localization.Localize("TipInfo26"));
        }
    }

    public void GetRankGameUserInfoAfter() => Go(true, new Ko_GameLadderTournamentMainContext(), "2009001");

    /// <summary>
    /// GetBackpackData passes this as its last callback, after the one that parses the bag.
    /// </summary>
    public void GetBackpackAfter() => Go(true, new KoBackpackContxt());

    public void EnterGameClubLua() => Do(OneFinger, Utile.OpenGameClub);

    public void ShowRank() => Go(OneFinger, new DivisionRankContext(1));

    public void ShowWinRank() => Go(true, new WinRankContext(), "2016001");

    public void OnOpenChat() => Go(OneFinger, new ZanraGameChatWindowContext());

    public void OnShowUserInfo() => Go(true, new MyUserInfoContext(), "2014001");

    public void OnOpenProfigLogin() => Go(true, new GameProfitLoginContext());

    public void OnOpenFirstCharge() => Go(true, new FirstChargeContext());

    public void OnOpenPuzzleDraw() => Go(true, new PuzzleDrawContext());

    public void OnClickOpenGuideTip() => Go(true, new GuideTipTransformContext(), "2010001");

    /// <summary>
    /// Names the window by a new context, so nothing has to be kept from OnClickOpenGuideTip.
    /// </summary>
    public void OnClickCloseGuideTip() => KoPOPWINMgr.ClosePOPWIN(new GuideTipTransformContext());

    public void OnClickOpenCard() => Utile.OpenCard();

    public void EnterBuyPlayer() => Leave(OneFinger, "gameCharacterSelect");

    public void EnterQuest() => Leave(OneFinger, "gameQuest");

    public void OnEnterMail() => Leave(OneFinger, "gameMail");

    public void EnterRegulorSeason() => Leave(true, "gameRegularSeason");

    public void EnterSkillManager() => Leave(true, "gamePlayerSkillManager");

    public void OnClickGameTool() => Leave(true, "gameTool");

    /// <summary>Starts the client over.</summary>
    public void ReturnToTitle()
    {
        // Both lists are static and would outlive the change of scene, so they are emptied before
        // the launch scene is asked for; otherwise the restarted client would still find the old
        // entries.
        KoNoScenceWinMgr.LoadedList.Clear();
        KoPOPWINMgr.winLoadedList.Clear();
        Leave(true, "launch");
    }

    public void EnterShop()
        => Do(
            OneFinger && LobbyGuard.IsOpen(FunTag.Function_Shop),
            () => Utile.OpenShop(Ko_GameShop.ShopTab.Recommend, 1));

    public void OnEnterBackpack()
        => Do(
            OneFinger && LobbyGuard.IsOpen(FunTag.Function_Bag) && LobbyGuard.IsIdle(), Utile.OpenBackpack, "2007001");

    /// <summary>Fetches the bag and opens it.</summary>
    public void GetBackpackData()
        => Ask(Http.GetBackpackData(Sid, null, KoBackpackContxt.ParseBackpack, GetBackpackAfter));

    public void OnEnterGameLadderTournament() => EnterGameLadderTournament(null);

    public void EnterGameLadderTournament(Action? callback) => Do(OneFinger, () => Utile.OpenLadder(callback));

    public void OnOpenStory() => Utile.OpenStory();

    /// <summary>
    /// Does nothing while there is no LuaManager.
    /// </summary>
    public void OnEnterGameCrest() => LuaManager?.CallLuaFunction("HandleDataCommonCtrl.GetCrestInfo", 1);

    public void EnterGameClub() => Do(OneFinger, Utile.OpenClub);

    public void OnEnterDailyTasks() => Do(OneFinger, Utile.OpenAcivity);

    public void EnterAchievment() => Do(OneFinger, ShowSignUp);

    public void ShowSignUp() => KoGameMainUIStart.Toast(NotYet);

    public void ClickActivity() => KoGameMainUIStart.Toast(NotYet);

    public void EntergameExtraMode() => KoGameMainUIStart.Toast(NotYet);

    public void EntergameSingleMode() => KoGameMainUIStart.Toast(NotYet);

    /// <summary>Only says so when training is closed.</summary>
    public void OnEnterCharacterTrain() => Do(OneFinger, () => LobbyGuard.IsOpen(FunTag.Function_Train));

    /// <summary>Opens the activities, unless they lie below the present screen and come back by themselves.</summary>
    public void OnEnterActivity()
    {
        // Stands outside the guard, so the flag is cleared even when a second finger keeps the
        // activities from opening.
        PublicDataManager.IsShowActivity = false;
        Do(OneFinger, () => facade.GetManager<UIContextMgr>(ManagerName.UIContextManager)?.PrePush(new GameActivityContext()));
    }

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void EnterHeroManager()
    {
    }

    /// <inheritdoc cref="EnterHeroManager"/>
    public void GetUserInfo()
    {
    }

    /// <inheritdoc cref="EnterHeroManager"/>
    public void OnEnterNotice()
    {
    }

    /// <inheritdoc cref="EnterHeroManager"/>
    public void EnterActivityAfter()
    {
    }

    /// <summary>
    /// The caller has built the context before this runs, even for a press that is refused, so its
    /// constructor should do no more than describe the screen.
    /// </summary>
    private static void Go(bool isAllowed, UIContext screen, string? report = null)
        => Do(isAllowed, () => UIContextMgr.Push(screen), report);

    /// <summary>
    /// The type of the context picks the overload: a WUIContext becomes a pop-up window, a
    /// UIContext a screen on the stack.
    /// </summary>
    private static void Go(bool isAllowed, WUIContext window, string? report = null)
        => Do(isAllowed, () => KoPOPWINMgr.ShowPOPWin(window), report);

    private static void Leave(bool isAllowed, string scene)
        => Do(isAllowed, () => UISceneMgr.instance.LoadSceneAsync(scene, SceneLoading.LoadingType.FadeInOut));

    /// <summary>
    /// All guarded ways end here. The guards have been evaluated by the caller, so any message of
    /// theirs is already out. EnterMyPlayer with two fingers down changes nothing; with one finger
    /// and the feature open it pushes the screen and then sets "2001001".
    /// </summary>
    private static void Do(bool isAllowed, Action step, string? report = null)
    {
        if (!isAllowed)
        {
            return;
        }

        // Runs before the report, so a step that throws leaves the former number standing.
        step();
        if (report is not null)
        {
            SceneData.LayoutOperation = report;
        }
    }
}
