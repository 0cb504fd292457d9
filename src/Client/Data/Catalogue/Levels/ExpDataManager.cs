using Config;

/// <summary>The experience at which each level of an account or a character begins, and what a level brings.</summary>
public sealed class ExpDataManager
{
    public List<ExpData> userExpList = [];
    public List<ExpData> playerExpList = [];
    public List<LevelUpRewardData> levelUpRewardList = [];
    public List<LevelUpUnlockData> levelUpUnlockList = [];
    public List<ExpPotion> expPotionList = [];

    public static ExpDataManager instance { get; } = new();

    public void LoadData()
    {
        ClearAll();
        LoadExpData();
    }

    /// <summary>Forgets the levels and their rewards.</summary>
    public void ClearAll()
    {
        userExpList.Clear();
        playerExpList.Clear();
        levelUpRewardList.Clear();
    }

    /// <summary>The experience at which a level of the account begins; 0 for one that does not exist.</summary>
    public int GetUserExpByLevel(int level) => userExpList.Find(row => row.level == level)?.exp ?? 0;

    /// <summary>The experience at which a level of a character begins; 0 for one that does not exist.</summary>
    public int GetHeroExpByLevel(int level) => playerExpList.Find(row => row.level == level)?.exp ?? 0;

    /// <summary>How much of the way to its next level an account has behind it, from 0 to 1.</summary>
    public float GetUserLevelShare(int level, int exp)
    {
        int from = GetUserExpByLevel(level);
        return level >= GetUserMaxLevel()
            ? 1
            : Math.Clamp((float)(exp - from) / Math.Max(GetUserExpByLevel(level + 1) - from, 1), 0, 1);
    }

    public RewardData? GetLevelUpRewardByLevel(int level)
        => levelUpRewardList.Find(row => row.level == level)?.rewardData;

    /// <summary>The level of an account with so much experience; -1 when that lies below the first.</summary>
    public int NearestLevel(int exp) => exp < 1 ? 1 : userExpList.FindLast(row => row.exp <= exp)?.level ?? -1;

    public int GetUserMaxLevel() => userExpList.LastOrDefault()?.level ?? 0;

    public int GetPlayerMaxLevel() => playerExpList.LastOrDefault()?.level ?? 0;

    /// <summary>The experience in a potion; 0 for one that does not exist.</summary>
    public int ExpMedicineValueByKey(int key) => expPotionList.Count > 0
        ? expPotionList.Find(potion => potion.key == key)?.addEXP ?? 0
        : throw new InvalidOperationException("Exp medicine data is error !");

    private void LoadExpData()
    {
        Loader.LoadGroup(Loader.Group.CharacterExp);
        Loader.LoadGroup(Loader.Group.UserExp);
        Loader.LoadGroup(Loader.Group.ExpPotion);
        userExpList = UserExp.configs.ConvertAll(row => new ExpData { level = row.id, exp = row.exp });
        playerExpList = CharacterExp.configs.ConvertAll(row => new ExpData { level = row.id, exp = row.exp });
        levelUpRewardList = UserExp.configs.ConvertAll(row => new LevelUpRewardData
        {
            level = row.id,
            rewardData = new((int)row.reward.type, row.reward.key, row.reward.param, row.reward.value),
        });
        levelUpUnlockList = UserExp.configs.ConvertAll(row => new LevelUpUnlockData
        {
            unlockedfunction = row.unlockedfunction,
            unlockedcrestslot = row.unlockedcrestslot,
            unlockedskillslot = row.unlockedskillslot,
            unlockedmentor = row.unlockedmentor,
            showSelf = row.showornot,
        });
        expPotionList = Config.ExpPotion.configs.ConvertAll(row => new ExpPotion
        {
            key = row.id,
            name = row.designName,
            addEXP = row.exp,
            des = row.description,
            needLevel = row.minLevel,
        });
    }
}
