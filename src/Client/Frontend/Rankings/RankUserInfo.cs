/*
 * Shows another player's details and offers to befriend or invite him. RankPanel.ShowCard asks for
 * the details and hands GetuserData over as the callback, which stores the player, shows the card
 * and fills it through UpdateUI. The invitation buttons are greyed by what holds at that moment,
 * while the click handlers check their own conditions again when pressed. SetInActive hides the
 * card, and RankPanel then shows its Nobody object in the same place.
 */
using Sideline;

/// <summary>The card of somebody in the rankings: who he is, and what one can do with him.</summary>
public sealed class RankUserInfo : Component
{
    public Label txt_Name = null!;
    public Label txt_Rank = null!;
    public Label txt_State = null!;
    public Label txt_Club = null!;

    /// <summary>The badge of his club.</summary>
    public ClubBadgeView ClubIcon = null!;
    public Label txt_Identity = null!;
    public SceneObject btn_addFriend = null!;
    public SceneObject btn_3v3PIPEI = null!;
    public SceneObject btn_3v3PAIWEI = null!;

    /// <summary>Whom it shows.</summary>
    public TeamUserData userData = new();

    /// <summary>
    /// Strictly less: somebody away for exactly the limit counts as offline.
    /// </summary>
    public bool IsOnline => userData.pre_online_seconds < PublicGameData.onlineSeconde;

    private static UsersDataManager Account => UsersDataManager.instance;

    private bool IsOwn => userData.uid == Account.playUserData.uid;

    /// <summary>
    /// Reads the friend list as it is now, so it is false for everybody until that list has been
    /// loaded.
    /// </summary>
    private bool IsFriend => Account.friendList.Exists(friend => friend.uid == userData.uid);

    public void GetuserData(TeamUserData player)
    {
        userData = player;
        Object.Active = true;
        UpdateUI();
    }

    public void UpdateUI()
    {
        // A stage that no division matches gets a general text instead of a name.
        string division = DivisionDataManager.instance.GetDivisionDataByStage(userData.rankStage)?.name
            ?? Localization.Localize("USERINFO10");
        txt_Name.Text = Markup.Plain(userData.name);
        txt_State.Text = Localization.Localize(
            IsOnline ? "ko_gameLadder_TemaMatch_OnlineState" : "ko_gameLadder_TemaMatch_OfflineState");
        txt_Rank.Text = Localization.Localize("ZANRAGAMECHAT13") + division;
        txt_Club.Text = userData.guildName.Length > 0
            ? Localization.Localize("ZANRAGAMECHAT12") + Markup.Plain(userData.guildName)
            : "";
        ClubIcon.Show(userData.guildIcon);
        txt_Identity.Text = userData.oftenUsePosition.Length > 0
            ? Localization.Localize("ZANRAGAMECHAT14") + userData.oftenUsePosition
            : "";
        HasFriend();
        // Greys the ranked invitation unless the ladder is open, the player is online and no
        // search for a match is running. The plain invitation below needs only the last two.
        HasPaiwei(
            DivisionDataManager.instance is { } ladder && ladder.CheckLadderTournament() && ladder.OpenRule()
                && IsOnline && !PublicDataManager.IsGameMatching);
        HasOnLine(IsOnline && !PublicDataManager.IsGameMatching);
    }

    /// <summary>Who is a friend already cannot be asked to become one.</summary>
    public void HasFriend()
    {
        // An empty friend list counts as not loaded yet: the button stays hidden and the list is
        // asked for, and GetFriendListAfter brings the button back. An account without friends
        // therefore asks again whenever a card is filled.
        btn_addFriend.Active = !CommonData.FindFunTag(FunTag.Function_Friends) && Account.friendList.Count > 0;
        CommonFunc.SetGrey(btn_addFriend, IsFriend);
        if (Account.friendList.Count == 0)
        {
            GetFriendList();
        }
    }

    public void HasPaiwei(bool isPossible) => CommonFunc.SetGrey(btn_3v3PAIWEI, !isPossible);

    public void HasOnLine(bool isPossible) => CommonFunc.SetGrey(btn_3v3PIPEI, !isPossible);

    public void OnClickAddFriend()
    {
        // A press on oneself or on a friend does nothing and gives no message.
        if (!IsOwn && !IsFriend)
        {
            LuaUtil.AddFriend($"&fuid={userData.uid}");
        }
    }

    public void OnClickCheckInfo() => KoPOPWINMgr.ShowPOPWin(new MyUserInfoContext(userData));

    /// <summary>Invites him to a party.</summary>
    public void OnClick3V3PIPEI()
    {
        if (IsOwn)
        {
            return;
        }

        // Only the first obstacle is told: being offline comes before whether the account may
        // play.
        if (!IsOnline)
        {
            Say(Localization.Localize("对方暂时不在线"));
        }
        else if (!Account.CanPlayPvp3v3Game())
        {
            Say(string.Format(Localization.Localize("CreditTip"), Localization.Localize("CreditTip2")));
        }
        else
        {
            LuaUtil.Start3v3GameMatch(userData.uid, PublicGameData.teamId);
            // Leaves the ranking once the invitation is out, as its own back button would, but
            // without going back. Where no RankPanel exists, this step is skipped.
            RankPanel.instance?.OnClose();
        }
    }

    /// <summary>Invites him to a party that plays ranked matches.</summary>
    public void OnClick3V3PAIWEI()
    {
        // Judges the level of the invited player, while the next check is about the account
        // itself.
        if (userData.level < DivisionDataManager.open_grade)
        {
            KoGameMainUIStart.Toast("该玩家未解锁排位赛");
        }
        else if (!Account.CanPlayRankGame())
        {
            Say(string.Format(Localization.Localize("CreditTip"), Localization.Localize("CreditTip4")));
        }
        else if (!IsOwn)
        {
            LuaUtil.Start3v3Qualify(userData.uid, PublicGameData.teamId);
            RankPanel.instance?.OnClose();
        }
    }

    public void SetInActive() => Object.Active = false;

    public void GetFriendList() => View.Of(this)?.Ask(HttpModule.instance.GetFriendList(
        Account.playUserData.sid, callBack: Account.ParseFriendList, callAfter: GetFriendListAfter));

    /// <summary>
    /// Needs the friend list to be filled already, because IsFriend searches it.
    /// </summary>
    public void GetFriendListAfter()
        => btn_addFriend.Active = !CommonData.FindFunTag(FunTag.Function_Friends) && !IsFriend;

    private void Say(string words) => KoPOPWindowUI.instance.ShowOk(words, Object);
}
