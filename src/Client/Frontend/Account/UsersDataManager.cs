using Quorra;
using Sideline;

/// <summary>
/// Everything that the client knows of the account that is logged in. Times are those of the server's clock.
/// </summary>
[OfAccount]
public sealed partial class UsersDataManager : SingletonNoMono<UsersDataManager>, IDataClear
{
    internal const int DefaultLobbySkin = 1128;
    private const int LastActivityTag = 20;

    /// <summary>The settings that belong to a player, not to the machine.</summary>
    private static readonly string[] s_settingsOfPlayer =
    [
        CommonData.SetBackgroundAudio, CommonData.SetEnvironmentAudio, CommonData.SetChatShield,
        CommonData.SetIdentification, CommonData.SetVibrate, CommonData.SetPlayHelper, CommonData.SetIfBarrage,
        CommonData.SetCameraMode, GlobalConfigureManager.SetBurstSkillArea, CommonData.IsShowWeakNetTipToday,
        CommonData.SetWeakNetTime, CommonData.SetEnvironmentAudioVolume, CommonData.SetBackgroundAudioVolume,
        CommonData.GuideFirstFail, CommonData.SetJoyStick, CommonData.SetPrerogative,
    ];

    /// <summary>The account itself. Each login overwrites its fields; before the first they are all 0.</summary>
    public UserData playUserData = new();

    /// <summary>The opponent in a duel of one position.</summary>
    public UserData enemyData = new();
    public List<BackPackData> backpackList = [];
    public List<int>? userHeadFrameList;
    public int mainTabIndex;

    /// <summary>The rating at which a bar is full.</summary>
    public int heroMaxAttribute = 100;
    public int headID = 1;
    public int AllUserHead = 27;
    public int headFrame;

    /// <summary>How many cards a change of name costs.</summary>
    public int needNameCard = 1;

    /// <summary>No count: the border between the numbers of characters, below it, and those of skins.</summary>
    public int characterCount = 1000;
    public int assistMaxCount = 100;

    /// <summary>The owned characters.</summary>
    public List<CharacterData> playerList = [];
    public List<int> oftenUseList = [];
    public List<LobbyPlayerData> playerBattleInfoList = [];
    public List<int> skinList = [];

    /// <summary>The second at which each owned skin is lost again; 0 for never.</summary>
    public Dictionary<int, long> skinDateDictionary = [];
    public List<SkillSlotData> myPlayerSkillSlotsList = [];
    public List<SkillSlotData> myPlayerFancySkillSlotsList = [];
    public List<AchieveServerInfo> finishAchieveID = [];

    /// <summary>The account's club, as the back end last told of it; none if it is in none.</summary>
    public ClubData? Club { get; private set; }

    /// <summary>The honorary titles that the account has earned.</summary>
    public List<int> titles = [];
    public int stayTrain;
    public int stayTrainNum;
    public Dictionary<int, PlayerTrainData> playerTrainList = [];
    public int trainPlayerID;
    public List<FriendData> friendList = [];
    public CharacterData? curSelectHeroData;
    public List<WinRankInfo> lstWinRankInfos = [];
    public List<RankInfo> lstRankInfos = [];

    /// <summary>Wins and losses of the looks that the lobby has shown, by skin.</summary>
    public Dictionary<int, LobbyPlayerData> ShowLobbyCharDic = [];

    /// <summary>What each character has learned.</summary>
    public Dictionary<int, LearnedSkillData> LearnedSkillDic = [];

    /// <summary>The rewards of the tutorial, by step.</summary>
    public Dictionary<int, GuideRewardData> GuideRewardDic = [];
    public Dictionary<int, bool> IsShownSkinOutDateTipDic = [];

    /// <summary>None: widgets turn grey by themselves.</summary>
    public Material? GrayMaterial => null;

    /// <inheritdoc cref="GrayMaterial"/>
    public Material? NormalMaterial => null;

    /// <inheritdoc cref="GrayMaterial"/>
    public Material? WhiteBlackMaterial => null;

    /// <summary>The name that was last typed to log in.</summary>
    public string LoginAccount => Preferences.Current.Get(CommonData.userInputAccount, "");

    /// <summary>The skin that stands in the lobby. Each account keeps one for each server.</summary>
    public int ShowLobbyCharacterID
    {
        get => Preferences.Current.Get(LobbySkinKey, DefaultLobbySkin);
        set
        {
            if (value != ShowLobbyCharacterID)
            {
                Preferences.Current.Set(LobbySkinKey, value);
            }
        }
    }

    private string LobbySkinKey => PublicGameData.currentServer is { } server
        ? $"{CommonData.LobbyShow}_{server.id}_{playUserData.uid}"
        : $"{CommonData.LobbyShow}_{playUserData.uid}";

    /// <summary>Has whoever stands in the lobby stand there in what he wears.</summary>
    private void DressInLobby()
    {
        int shown = CharacterDataManager.instance.GetCharacterIDBySkinID(ShowLobbyCharacterID);
        if (GetPlayerById(shown) is { } owned && GetSkinData(owned) is { } look)
        {
            ShowLobbyCharacterID = look.id;
        }
    }

    public static void ClearSdk() => sdkUID = "";

    public static void SetQualifyEnd(long time) => end = time;

    public static long GetQualifyEnd() => end;

    public bool CanPlayRankGame() => playUserData.credit >= rankGameRatioScore;

    public bool CanPlayPvp3v3Game() => playUserData.credit >= pvp3v3RatioScore;

    /// <summary>
    /// Another player comes: forgets all that the lobby has of the account but its record, which the login overwrites. The
    /// settings stay.
    /// </summary>
    public void Clear()
    {
        StaticState.ForgetAccount();
        Quorra.GameManager.Instance?.resultDataLoader = null;
        PlayerAttributeDataMgr.instance.LoadPlayerAttribute(playerID: -1);
        EmptyLists();
    }

    private void EmptyLists()
    {
        oftenUseList.Clear();
        LearnedSkillDic.Clear();
        playerList.Clear();
        skinList.Clear();
        ShowLobbyCharDic.Clear();
        skinDateDictionary.Clear();
        IsShownSkinOutDateTipDic.Clear();
        backpackList.Clear();
        finishAchieveID.Clear();
        titles.Clear();
        playerTrainList.Clear();
        friendList.Clear();
        lstRankInfos.Clear();
        lstWinRankInfos.Clear();
        Club = null;
    }

    /// <summary>
    /// Makes room for another player: the lists are emptied, and his settings begin at their defaults.
    /// </summary>
    public void ClearPublicData()
    {
        EmptyLists();
        foreach (string key in s_settingsOfPlayer)
        {
            Preferences.Current.Remove(key);
        }

        for (int tag = 0; tag <= LastActivityTag; tag++)
        {
            Preferences.Current.Remove(Ko.LocalUserData.ActivityMaskKey(tag));
        }

        GreetAnew();
        Util.CallMethod("CommonUlities", "ClearPublicData");
    }

    /// <summary>Whoever comes next is greeted with what is offered, and with what he can take.</summary>
    internal static void GreetAnew()
        => GamePromotionCtrl.IfShowPromotionTwice
            = GameProfitLoginCtrl.IfShowPuzzleDrawTwice = GameProfitLoginCtrl.IfShowProfitLoginTwice = true;
}
