using Sideline;

/// <content>What the card tells: who he is on the first tab, and what he has done on the others.</content>
public sealed partial class MyUserInfo
{
    private const string BestRank = "assets/zanralobby/res/unpackedimages/rank/rank_{0}_00.png";

    public Label userId = null!;
    public Label userName = null!;
    public DrawingView userHead = null!;
    public DrawingView userHeadFrame = null!;
    public Bar expSlider = null!;
    public Label userLevel = null!;
    public Label? userLevel2;
    public Label userHeros = null!;
    public Label userHeroSkins = null!;

    /// <summary>How many like what he has said of the characters.</summary>
    public Label userPraise = null!;
    public Label userFriends = null!;
    public Label creditScore = null!;

    /// <summary>Seen while the user has no honorary title.</summary>
    public SceneObject? gtitleTipLabel;
    public DrawingView? gtitleIcon;
    public Label? gtitleName;

    /// <summary>His club, if he is in one.</summary>
    public SceneObject Club = null!;
    public ClubBadgeView clubBadge = null!;
    public Label clubName = null!;

    /// <summary>The feats of which he has taken a grade, and the resting cell that is copied for each.</summary>
    public Transform Honours = null!;
    public HonorRecordSlot Honour = null!;
    public CharacterFigure characterView = null!;
    public BattleRecordPanel battleRecordPanel = null!;
    public NewBattleInfoSlot[] battleInfoSlots = [];
    public FrequentHeroSlot[] frequentHeroSlots = [];
    public DrawingView img_division = null!;
    public DrawingView img_divisionnum = null!;
    public SceneObject img_divisionLock = null!;
    public DrawingView recordRankImg = null!;
    public SceneObject recordRankImgLock = null!;
    public SceneObject HeadFrameChangeBtn = null!;
    public CreditUI creditUI = null!;

    // All in all, and for each match.
    public Label scoreLabel = null!;
    public Label scoreFieldLabel = null!;
    public Label threePointLabel = null!;
    public Label threePointFieldLabel = null!;
    public Label reboundLabel = null!;
    public Label reboundFieldLabel = null!;
    public Label blockLabel = null!;
    public Label blockFieldLabel = null!;
    public Label assistLabel = null!;
    public Label assistFieldLabel = null!;
    public Label stealLabel = null!;
    public Label stealFieldLabel = null!;
    public Label floorballLabel = null!;
    public Label floorFieldLabel = null!;

    /// <summary>How much of something there was in each match.</summary>
    public static string GetAchievementField(int count, int games)
        => games < 1 ? "0.0" : $"{MathF.Round((float)count / games, 1):f1}";

    public void UpdateUserHead(int icon) => AssetBundleLoader.LoadSprite(Friends.HeadPath(icon), userHead);

    public void UpdateUserHeadFrame(int frame) => CommonFunc.LoadHeadFrame(userHeadFrame, frame);

    /// <summary>Shows the title of whose card it is. Only its owner is told that he has none.</summary>
    public void SetUserGTitle()
    {
        int title = IsOwn ? Account.playUserData.gTitle : teamUserData?.gTitle ?? 0;
        CommonFunc.SetUserGTitle(title, gtitleIcon, isNone => gtitleTipLabel?.Active = isNone && IsOwn);
        gtitleName?.Text = CommonFunc.SetUserGTitle(title);
    }

    /// <summary>Shows the badge of a club, which a script names by its three numbers.</summary>
    public void ShowClubIcon(string badge, DrawingView[] images)
        => ClubBadge.Show(string.IsNullOrEmpty(badge) ? ClubBadge.Plainest : badge, images);

    /// <summary>Nothing by itself: a script that decorates the card for a season does so here, once the card is filled.</summary>
    public void UpdateSeason()
    {
    }

    private void UpdateBaseInfoUI(TeamUserData profile)
    {
        HeadFrameChangeBtn.Active = IsOwn;
        (userName.Text, userId.Text) = (Markup.Plain(profile.name), $"(ID:{profile.uid})");
        UpdateUserHead(profile.icon);
        UpdateUserHeadFrame(profile.frame);
        facade.SendMessageCommand("UserGTitle");
        expSlider.Value = ExpDataManager.instance.GetUserLevelShare(profile.level, profile.exp);
        userLevel.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), profile.level);
        userLevel2?.Text = $"{profile.level}";
        img_divisionLock.Active = profile.rankStage == 0;
        CommonFunc.ChangeLargeRankIcon(
            img_division, img_divisionnum, DivisionDataManager.instance.GetDivisionDataByStage(profile.rankStage));
        (userHeros.Text, userHeroSkins.Text) = ($"{profile.playerNum}", $"{profile.skinNum}");
        (userFriends.Text, creditScore.Text) = ($"{profile.friendNum}", $"{profile.credit}");
        userPraise.Text = $"{profile.goodNum}";
        Club.Active = profile.guildName.Length > 0;
        if (Club.Active)
        {
            ShowClubIcon(profile.guildIcon, clubBadge.Layers);
            clubName.Text = Markup.Plain(profile.guildName);
        }

        Utile.AddChild(Honours, Honour, profile.feats, (HonorData feat, HonorRecordSlot cell) => cell.SetData(feat));
        UpdateSeason();
        EndShare();
    }

    /// <summary>
    /// Shows the most used characters, and as a whole the one who has brought the most awards. Before the first award that is
    /// the one in the user's lobby, or of others the most used.
    /// </summary>
    private void UpdateFrequentHerosUI(TeamUserData profile)
    {
        profile.heroList.Sort();
        oftenUseObj.Active = profile.heroList.Count > 0;
        foreach ((int place, FrequentHeroSlot slot) in frequentHeroSlots.Index())
        {
            slot.Object.Active = place < profile.heroList.Count;
            if (slot.Object.Active)
            {
                slot.SetData(profile.heroList[place], profile.LookOf(profile.heroList[place].heroID));
            }
        }

        SkinData? look = profile.LookOf(profile.mostMvpPlayer)
            ?? (IsOwn ? null : profile.LookOf(profile.heroList.FirstOrDefault()?.heroID ?? 0))
            ?? CharacterDataManager.instance.GetSkinDataByID(
                IsOwn ? UsersDataManager.ShowUserInfoCharacterID : UsersDataManager.DefaultLobbySkin);
        characterView.Show(look?.model ?? 0);
    }

    private void UpdateBattleInfoUI(List<MatchGameData> modes)
    {
        Array.ForEach(battleInfoSlots, slot => slot.ShowOf(modes));
        int best = teamUserData?.maxStage ?? 0;
        DivisionData? division = DivisionDataManager.instance.GetDivisionDataByStage(best);
        recordRankImgLock.Active = best == 0;
        AssetBundleLoader.LoadSprite(
            string.Format(BestRank, division is null ? "none" : $"{division.icon + 1}"), recordRankImg);
    }

    private void UpdateBattleInfo(TeamUserData profile, bool isRecent)
    {
        int games = isRecent ? profile.recentGames : profile.totalGames;
        Show(scoreLabel, scoreFieldLabel, profile.recentScore, profile.totalScore);
        Show(threePointLabel, threePointFieldLabel, profile.recentThreePoints, profile.totalThreePoints);
        Show(reboundLabel, reboundFieldLabel, profile.recentBackBoard, profile.totalBackBoard);
        Show(blockLabel, blockFieldLabel, profile.recentBlock, profile.totalBlock);
        Show(assistLabel, assistFieldLabel, profile.recentAssists, profile.totalAssists);
        Show(stealLabel, stealFieldLabel, profile.recentSteals, profile.totalSteals);
        Show(floorballLabel, floorFieldLabel, profile.recentFloors, profile.totalFloors);

        void Show(Label value, Label average, int recent, int total)
        {
            int count = isRecent ? recent : total;
            (value.Text, average.Text) = ($"{count}", GetAchievementField(count, games));
        }
    }
}
