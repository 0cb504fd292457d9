using System.Collections;
using Sideline;
using GameMode = ZanraLobby2Game.GameMode;
using Row = GameResultHeroSlot.GameResultHeroSlotData;

/// <summary>The second part of a result: what the match has brought the account and its characters.</summary>
public sealed class GameResultHeroInfo : Component
{
    private const float FillSeconds = 2;

    /// <summary>Up to here the player is reminded of his credit after a match with others.</summary>
    private const int LowCredit = 79;

    /// <summary>All that is shown once the back end has answered.</summary>
    public SceneObject Earned = null!;
    public DrawingView Head = null!;
    public Label UserName = null!;
    public Label Level = null!;
    public Label Gain = null!;

    /// <summary>How far the account is on its way to the next level, in figures.</summary>
    public Label Way = null!;
    public Bar Experience = null!;

    public CreditUI CreditBadge = null!;

    /// <summary>How a match of the season has moved the account there.</summary>
    public Label Season = null!;

    /// <summary>Holds a slot for each character of the largest team.</summary>
    public SceneObject Slots = null!;

    /// <summary>The resting icon from which the rewards' icons are made.</summary>
    public ResultRewardItem Reward = null!;

    private readonly List<SceneObject> _rewards = [];

    private static UserData User => UsersDataManager.instance.playUserData;

    /// <summary>Puts a result's rewards into the purses when they come, whether or not the player stays.</summary>
    public void Credit(KoGameResultDataLoader? result) => result?.TakeRewards(RewardData.GetRewardDataList);

    public void ShowHeroInfo(params object?[] args)
    {
        Object.Active = true;
        Earned.Active = false;
        if (Ko_GameResult.instance?.ResultDataLoader is { } result)
        {
            Run(Tell(result));
        }
    }

    public void OnHide() => Object.Active = false;

    private IEnumerator Tell(KoGameResultDataLoader result)
    {
        while (!result.IsReported)
        {
            yield return null;
        }

        Earned.Active = true;
        if (User.credit <= LowCredit && ZanraLobby2Game.Instance.gameMode
            is not (GameMode.SINGLE_1ON1 or GameMode.SINGLE_2ON2 or GameMode.SINGLE_3ON3))
        {
            CreditBadge.ShowCredit(true);
            CreditBadge.ShowInfo();
        }

        using (LuaTable? marks = LuaScriptMgr.Instance?.lua?.NewTable())
        {
            marks?["doubleActivity"] = $"{result.doubleActivityOpenFlag}";
            ShowCharacters(result, marks);
            ShowRewards(result, marks);
        }

        if (result.IsOfSeason)
        {
            Season.Text = string.Format(Localization.Localize(
                UsersDataManager.regularLevel > result.SeasonLevelBefore ? "SEASON_UP"
                : UsersDataManager.regularLevel < result.SeasonLevelBefore ? "SEASON_DOWN"
                : "SEASON_STILL"), UsersDataManager.regularLevel);
        }

        Head.Drawing = AssetBundleLoader.LoadSprite(
            $"{ABNameConst.Images_UserIcon}/{UsersDataManager.instance.headID}.png");
        UserName.Text = User.userName;
        Gain.Text = string.Format(Localization.Localize("RESULT_GAIN"), result.userAddExp);
        for (double begin = Time.Now; Time.Now - begin < FillSeconds;)
        {
            ShowExperience(User.exp - (int)(result.userAddExp * (1 - ((Time.Now - begin) / FillSeconds))));
            yield return null;
        }

        ShowExperience(User.exp);
        if (User.level > result.UserLevelBefore)
        {
            KoPOPWINMgr.ShowPOPWin(new GameResultLevelUpContext(User.level, 0) { Before = result.UserLevelBefore });
        }
    }

    private void ShowExperience(int exp)
    {
        ExpDataManager levels = ExpDataManager.instance;
        int level = levels.NearestLevel(exp);
        int from = levels.GetUserExpByLevel(level);
        int whole = levels.GetUserExpByLevel(level + 1) - from;
        Level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), level);
        Experience.Value = whole > 0 ? (float)(exp - from) / whole : 1;
        Way.Text = whole > 0 ? $"{exp - from:N0} / {whole:N0}" : Localization.Localize("RESULT_MAX");
    }

    private void ShowCharacters(KoGameResultDataLoader result, LuaTable? marks)
    {
        // All clones are one and the same character, who has gained once.
        (int Seat, Row Row)[] rows =
        [
            .. result.Herolist.Where(row => row.uid == User.uid).Index()
                .DistinctBy(each => CharacterDataManager.instance.GetPlayerIdByModelId(each.Item.charID)),
        ];
        result.InitLevelUpDataList();
        List<GameResultMyHeroInfoSlot> slots = Slots.GetAllInChildren<GameResultMyHeroInfoSlot>(inactiveToo: true);
        foreach ((int place, GameResultMyHeroInfoSlot slot) in slots.Index())
        {
            slot.Object.Active = place < rows.Length;
            if (!slot.Object.Active)
            {
                continue;
            }

            (int seat, Row row) = rows[place];
            row.addexp = result.playerAddExpList.ElementAtOrDefault(seat);
            slot.SetData(row, marks);
            if (slot.curLevel > slot.preLevel)
            {
                result.levelUpDataList?.Add(
                    new() { model = row.charID, preLevel = slot.preLevel, currentLevel = slot.curLevel });
            }
        }
    }

    private void ShowRewards(KoGameResultDataLoader result, LuaTable? marks)
    {
        _rewards.ForEach(icon => icon.Destroy());
        _rewards.Clear();
        foreach (RewardData reward in result.resultRewardList)
        {
            SceneObject icon = Reward.Object.Copy();
            icon.Active = true;
            if (icon.Get<ResultRewardItem>() is { } item)
            {
                // Only what the match itself pays in coins is doubled.
                bool isOfLevel = result.LevelRewards.Contains(reward);
                item.SetData(reward, showName: false, isOfLevel || reward.RewardType != REWARDTYPE.COIN ? null : marks);
                item.LevelMark?.Active = isOfLevel;
            }

            _rewards.Add(icon);
        }
    }
}
