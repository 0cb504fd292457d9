using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Something that an account is given.</summary>
public partial class RewardData
{
    /// <summary>The key of a doubling that lasts for seconds; under any other it lasts for matches.</summary>
    public const int ByTime = 1;

    public REWARDTYPE RewardType;

    /// <summary>Which one of its kind: a character, a skin, an item.</summary>
    public int RewardKey;

    /// <summary>How many; -1 while nobody has said.</summary>
    public int RewardValue = -1;

    /// <summary>For how long it is given; 0 for good.</summary>
    public int param;

    public RewardData()
    {
    }

    public RewardData(REWARDTYPE type, int key, int param, int value)
    {
        RewardType = type;
        RewardKey = key;
        RewardValue = value;
        this.param = param;
    }

    public RewardData(int type, int key, int param, int value)
        : this((REWARDTYPE)type, key, param, value)
    {
    }

    public RewardData(REWARDTYPE type, int key, int value)
        : this(type, key, 0, value)
    {
    }

    public RewardData(int type, int key, int value)
        : this(type, key, 0, value)
    {
    }

    /// <summary>How many there are, as "5" or "x 5". Of a doubling it is for how many matches, or for how long.</summary>
    public string Count(string sign = "") => this is BackPackData || RewardType is not (REWARDTYPE.DOUBLE_EXP or REWARDTYPE.DOUBLE_COIN)
        ? $"{sign}{RewardValue:N0}"
        : RewardKey == ByTime ? TimeManager.GetSingleTime(param * RewardValue) : $"{sign}{param * RewardValue:N0}";

    /// <summary>What it is called in the player's language.</summary>
    public string Name => Item?.name ?? Localization.Localize(RewardType switch
    {
        REWARDTYPE.COIN => "SHOPINFO3",
        REWARDTYPE.CASH => "SHOPINFO4",
        REWARDTYPE.GameCoin => "SHOPINFO34",
        REWARDTYPE.Active => "SHOPINFO25",
        REWARDTYPE.USEREXP => "SHOPINFO26",
        REWARDTYPE.CharacterExp => "GameResult_Exp",
        REWARDTYPE.CHARACTER => $"playername_{RewardKey}",
        REWARDTYPE.SKIN => $"skinname_{RewardKey}",
        REWARDTYPE.CHALLENGECOIN => "GameResult_ChallengeMetal",
        REWARDTYPE.NAMECARD => "toolsName_2",
        REWARDTYPE.EXPBOOK => $"SHOPINFO2{RewardKey - 1}",
        REWARDTYPE.DOUBLE_EXP => "DoubleExp",
        REWARDTYPE.DOUBLE_COIN => "DoubleCoin",
        REWARDTYPE.RechargeCard => "ChargeCard",
        REWARDTYPE.BOX => "RewardBoxName",
        REWARDTYPE.GTitle => $"GTitleName{RewardKey}",
        REWARDTYPE.COACH or REWARDTYPE.ASSIST => MentorTable.Find_rune_id(RewardKey)?.name_string ?? "",
        REWARDTYPE.Crest => $"RUNENAME{RewardKey}",
        _ => "RewardName",
    });

    /// <summary>What it is good for, in the player's language.</summary>
    public string Des => RewardType switch
    {
        REWARDTYPE.Crest => RuneInfo.WordsOf(RewardKey),
        REWARDTYPE.COACH or REWARDTYPE.ASSIST
            => string.Format(
                Localization.Localize("COACH_GIVEN"),
                Localization.Localize(MentorTable.Find_rune_id(RewardKey)?.desc_string ?? "")),
        REWARDTYPE.CHARACTER or REWARDTYPE.SKIN => PublicDataManager.Validity(this),
        REWARDTYPE.ITEM when Given is BackPackData card
            => Utile.Sentences(card.des, Localization.Localize("RewardType_Special1")),
        _ => Item?.des ?? PublicDataManager.GetRewardInfo(this, showCharacter: true),
    };

    /// <summary>The character or the skin that it holds as a card for the bag; else the reward itself.</summary>
    internal RewardData Given
        => Item is { RewardType: REWARDTYPE.CHARACTER or REWARDTYPE.SKIN } card ? card : this;

    /// <summary>The look that it gives, or that of the character whom it gives; none for anything else.</summary>
    internal SkinData? Look => RewardType is REWARDTYPE.CHARACTER or REWARDTYPE.SKIN
        ? CharacterDataManager.instance.GetSkinDataByID(CharacterDataManager.instance.GetIDByID(RewardKey))
        : null;

    /// <summary>Whether the account has the character or the look for good.</summary>
    internal bool IsOwned => RewardType switch
    {
        REWARDTYPE.CHARACTER => UsersDataManager.instance.GetPlayerById(RewardKey) is { end_time: 0 },
        REWARDTYPE.SKIN => UsersDataManager.instance.IsHasSkin(RewardKey)
            && UsersDataManager.instance.skinDateDictionary.GetValueOrDefault(RewardKey) == 0,
        _ => false,
    };

    /// <summary>The thing in the bag that it stands for, or none.</summary>
    private BackPackData? Item => RewardType == REWARDTYPE.ITEM ? PublicGameData.GetBackpackDataByID(RewardKey) : null;

    /// <summary>
    /// Reads rewards up to the end of the list in which a reader stands, and gives them to the account.
    /// </summary>
    public static void GetRewardsListToUsersData(JsonReader reader, out List<RewardData> rewards)
    {
        ParseRewardsJsonList(reader, out rewards);
        GetRewardDataList(rewards);
    }

    /// <summary>Reads whatever comes up to the end of a list into one reward.</summary>
    public static void ParseRewardJson(JsonReader reader, out RewardData reward)
    {
        reward = new();
        while (reader.Read() && !JsonUtil.IsArrayEndToken(reader))
        {
            reward.ReadField(reader);
        }
    }

    /// <summary>Reads a list of rewards; those of the same kind and key become one.</summary>
    public static void ParseRewardJsonList(JToken? list, out List<RewardData> rewards)
    {
        rewards = [];
        foreach (JToken entry in list as JArray ?? [])
        {
            Merge(
                rewards, new(entry.Int("type", 0), entry.Int("key", 0), entry.Int("param", 0), entry.Int("value", -1)));
        }
    }

    /// <summary>The same up to the end of the list in which a reader stands.</summary>
    public static void ParseRewardsJsonList(JsonReader reader, out List<RewardData> rewards)
    {
        rewards = [];
        RewardData reward = new();
        while (reader.Read() && !JsonUtil.IsArrayEndToken(reader))
        {
            reward.ReadField(reader);
            if (JsonUtil.IsObjectEndToken(reader))
            {
                Merge(rewards, reward);
                reward = new();
            }
        }
    }

    /// <summary>
    /// Shows whether a character or a skin is given for good or on trial; for anything else, nothing.
    /// </summary>
    public void SetRewardTag(DrawingView tag)
    {
        RewardData given = Item ?? this;
        Action<DrawingView>? show = (given.RewardType, given.param) switch
        {
            (REWARDTYPE.CHARACTER, 0) => Utile.SetTagHeroForever,
            (REWARDTYPE.CHARACTER, _) => Utile.SetTagHeroLimited,
            (REWARDTYPE.SKIN, 0) => Utile.SetTagSkinForever,
            (REWARDTYPE.SKIN, _) => Utile.SetTagSkinLimited,
            _ => null,
        };
        tag.Object.Active = show is not null;
        show?.Invoke(tag);
    }

    /// <summary>A reward of a table.</summary>
    internal static RewardData Of(Reward reward)
        => new((int)reward.Kind, reward.Key, reward.Param, reward.Value);

    /// <summary>Reads a reward that must name all four of its numbers.</summary>
    internal static RewardData ReadStrictly(JToken entry)
        => new(entry.StrictInt("type"), entry.StrictInt("key"), entry.StrictInt("param"), entry.StrictInt("value"));

    private static void Merge(List<RewardData> rewards, RewardData reward)
    {
        if (rewards.Find(each => each.RewardType == reward.RewardType && each.RewardKey == reward.RewardKey)
            is { } same)
        {
            same.RewardValue += reward.RewardValue;
        }
        else
        {
            rewards.Add(reward);
        }
    }

    private void ReadField(JsonReader reader)
    {
        switch (JsonUtil.IsPropertyToken(reader) ? reader.Value : null)
        {
            case "type":
                RewardType = (REWARDTYPE)JsonUtil.GetValueInt(reader);
                break;
            case "key":
                RewardKey = JsonUtil.GetValueInt(reader);
                break;
            case "param":
                param = JsonUtil.GetValueInt(reader);
                break;
            case "value":
                RewardValue = JsonUtil.GetValueInt(reader);
                break;
        }
    }
}
