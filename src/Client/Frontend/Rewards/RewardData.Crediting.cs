/// <content>
/// The back end has booked a reward already: this only brings the client's picture of the account up to date.
/// </content>
public partial class RewardData
{
    internal const int CharacterFragmentItem = Reward.CharacterFragment;
    internal const int SkinFragmentItem = Reward.SkinFragment;

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>Gives rewards to the account, and has the top bars show it.</summary>
    public static void GetRewardDataList(List<RewardData> rewards)
    {
        // All rewards are credited first, so that the top bars are told once and show the final
        // amounts.
        rewards.ForEach(GetRewardData);
        TopMain.NotifyTopMainUpdate();
    }

    /// <summary>Gives one reward to the account.</summary>
    public static void GetRewardData(RewardData reward)
    {
        UserData user = Account.playUserData;
        // A negative value counts as 0, so a reward cannot lower a balance.
        int amount = Math.Max(reward.RewardValue, 0);
        // Matches on type and key together, because name cards and fragments come either as a type
        // of their own or as an ITEM with a certain key. Such an ITEM also reaches PutInBag in the
        // second switch.
        _ = (reward.RewardType, reward.RewardKey) switch
        {
            (REWARDTYPE.COIN, _) => user.coin += amount,
            (REWARDTYPE.CASH, _) => user.cash += amount,
            (REWARDTYPE.GameCoin, _) => user.gamecoin += amount,
            (REWARDTYPE.SkillPoint, _) => user.skill_point += amount,
            (REWARDTYPE.CHALLENGECOIN, _) => user.challengeCoin += amount,
            (REWARDTYPE.NAMECARD, _) or (REWARDTYPE.ITEM, Reward.NameCard) => user.nameCard += amount,
            (REWARDTYPE.Active, _) => user.active_point += amount,
            (REWARDTYPE.PlayerFrag, _) or (REWARDTYPE.ITEM, CharacterFragmentItem) => user.playerFrag += amount,
            (REWARDTYPE.SkinFrag, _) or (REWARDTYPE.ITEM, SkinFragmentItem) => user.skinFrag += amount,
            _ => 0,
        };
        switch (reward.RewardType)
        {
            case REWARDTYPE.USEREXP:
                GiveExperience(user, amount);
                break;
            // Experience for a character that the account does not hold is dropped.
            case REWARDTYPE.CharacterExp when Account.GetPlayerById(reward.RewardKey) is { } character:
                character.exp += amount;
                // Takes the last row whose threshold is reached, which relies on ascending rows:
                // with thresholds 0, 100 and 300, 150 experience gives the level of the second.
                // Below the first threshold the level is 1.
                character.level = ExpDataManager.instance.playerExpList.FindLast(row => row.exp <= character.exp)?.level
                    ?? 1;
                break;
            case REWARDTYPE.CHARACTER:
                reward.GiveCharacter();
                break;
            case REWARDTYPE.SKIN:
                // Read before OwnSkin is called, since Prolong builds on the old end. Null marks a
                // skin that is not owned yet, and only such a skin has its attributes set to the
                // default.
                long? until = Account.IsHasSkin(reward.RewardKey)
                    ? Account.skinDateDictionary.GetValueOrDefault(reward.RewardKey)
                    : null;
                if (until is null && CharacterDataManager.instance.GetSkinDataByID(reward.RewardKey) is { } look)
                {
                    look.attr = look.attr_defaut;
                }

                Account.OwnSkin(reward.RewardKey, reward.Prolong(until));
                Account.IsShownSkinOutDateTipDic[reward.RewardKey] = true;
                break;
            case REWARDTYPE.DOUBLE_COIN:
                reward.Double(amount, ref UsersDataManager.double_coint_count, ref UsersDataManager.double_coint_dt);
                break;
            case REWARDTYPE.DOUBLE_EXP:
                reward.Double(amount, ref UsersDataManager.double_exp_count, ref UsersDataManager.double_exp_dt);
                break;
            case REWARDTYPE.EXPBOOK:
                Merge(UsersDataManager.EXPBOOK, new(REWARDTYPE.EXPBOOK, reward.RewardKey, amount));
                break;
            case REWARDTYPE.ITEM:
                reward.PutInBag(amount);
                break;
        }
    }

    private static void GiveExperience(UserData user, int amount)
    {
        user.exp += amount;
        int level = ExpDataManager.instance.NearestLevel(user.exp);
        // The level only rises here; one that is already higher than the experience yields is
        // kept.
        if (level > user.level)
        {
            user.level = level;
        }
    }

    /// <summary>The new end of something that is owned until a second, for good (0) or not at all.</summary>
    private long Prolong(long? until)
        => param == 0 || until == 0 ? 0 : Math.Max(until ?? 0, UsersDataManager.now_dt) + param;

    private void GiveCharacter()
    {
        CharacterData? character = Account.GetPlayerById(RewardKey);
        // Worked out before a new character is created, whose own end_time would otherwise pass
        // for an earlier end. At second 1000, a param of 200 turns an end of 1500 into 1700, but a
        // lapsed end of 800, or none, into 1200.
        long until = Prolong(character?.end_time);
        if (character is null)
        {
            Account.playerList.Add(character = new() { characterID = RewardKey });
            UsersDataManager.IsShowPlayerNew = 1;
        }

        character.end_time = until;
        // The character's first skin is handed over with the same end as the character.
        if (CharacterDataManager.instance.GetFirstSkinData(RewardKey) is { } skin)
        {
            Account.OwnSkin(skin.id, until);
            Account.IsShownSkinOutDateTipDic[skin.id] = true;
        }
    }

    /// <summary>
    /// With the key ByTime, param is a time that is added amount times to the later of now and the
    /// current end: 3600 twice adds 7200. With another key it counts matches, so 3 twice adds 6.
    /// The cast to long keeps the product of the time from overflowing an int.
    /// </summary>
    private void Double(int amount, ref int matches, ref long until)
    {
        if (RewardKey == ByTime)
        {
            until = Math.Max(until, UsersDataManager.now_dt) + ((long)param * amount);
        }
        else
        {
            matches += param * amount;
        }
    }

    /// <summary>
    /// SetInBag is given the new total, not the increase, hence the count is read first.
    /// </summary>
    private void PutInBag(int amount) => Account.SetInBag(RewardKey, Account.CountInBag(RewardKey) + amount);
}
