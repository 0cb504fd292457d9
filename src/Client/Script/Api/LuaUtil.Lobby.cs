using Sideline;
using Zanra.Engine;
using Mode = ZanraLobby2Game.GameMode;

/// <content>What the lobby's scripts look up: the mode, the language, the build, ranks and lists.</content>
public static partial class LuaUtil
{
    private const string RankImages = "assets/zanralobby/res/unpackedimages/rank/";

    /// <summary>
    /// Why a character is being chosen: 100 on his own screen, -1 on a screen that chooses none, else the match's mode.
    /// In a room that is ten times the mode, and 3 more for a custom room, 2 for a party and 1 for a ranked team.
    /// </summary>
    public static int GameMode => UIContextMgr.GetCurrentUIContext() switch
    {
        KoGameMyCharacterContext => 100,
        Ko_GameThreeTrainingModeContext => ModeNumber,
        not ZanraGameThreeMatchReadyContext => -1,
        _ when PublicGameData.IsCustomMode => (ModeNumber * 10) + 3,
        _ when PublicGameData.teamId >= 1 => (ModeNumber * 10) + 2,
        _ when PublicGameData.IsRankTeamMatch => (ModeNumber * 10) + 1,
        _ => PublicMatchData.TeamMode switch
        {
            PublicMatchData.TeamMatchMode.Multi_2v2 => (int)Mode.MULTI_2ON2,
            PublicMatchData.TeamMatchMode.Multi_3v3 => ModeNumber,
            _ => -1,
        },
    };

    public static bool IsMatchGameReady => UIContextMgr.GetCurrentUIContext() is ZanraGameThreeMatchReadyContext;

    private static int ModeNumber => (int)ZanraLobby2Game.Instance.gameMode;

    /// <summary>
    /// Sets the next match's mode from that of a queue, if there is one for it, and returns the match's.
    /// </summary>
    public static Mode TranslateGameMode(int mode)
    {
        PublicMatchData.MatchGameMode queue = (PublicMatchData.MatchGameMode)mode;
        if (queue == PublicMatchData.MatchGameMode.Qualifying)
        {
            PublicMatchData.Match_Index_Rank = 1;
        }

        Mode? match = queue switch
        {
            PublicMatchData.MatchGameMode.Multi_1v1 => Mode.MULTI_1ON1,
            PublicMatchData.MatchGameMode.Multi_2v2 => Mode.MULTI_2ON2,
            PublicMatchData.MatchGameMode.Multi_3v3_ai => Mode.MULTI_3ON3_AI4,
            PublicMatchData.MatchGameMode.Multi_3v3 or PublicMatchData.MatchGameMode.Qualifying => Mode.MULTI_3ON3_AI0,
            _ => null,
        };
        if (match is not null)
        {
            ZanraLobby2Game.Instance.gameMode = match.Value;
        }

        return ZanraLobby2Game.Instance.gameMode;
    }

    public static ZanraLobby2Game.StoryGameMode Int2StoryMode(int v) => (ZanraLobby2Game.StoryGameMode)v;

    public static Ko.Language Int2KoLanguage(int value) => (Ko.Language)value;

    public static void SetLocalUserDataLanguage(int value) => Ko.LocalUserData.language = Int2KoLanguage(value);

    public static int GetLocalUserDataLanguage() => (int)Ko.LocalUserData.language;

    public static string GetPatchManagerChannelName() => GetChannelName();

    public static string GetChannelName() => PatchMgr.Inst.GetChannelName();

    /// <summary>A value of the build's configuration, by its key.</summary>
    public static string PatchMgr_GetBuildConfig(string url) => PatchMgr.Inst.GetBuildConfig(url);

    public static string PatchMgr_GameVersion() => PatchMgr.Inst.GameVersion;

    public static void LoadConfig(int type) => Config.Loader.LoadGroup((Config.Loader.Group)type);

    public static List<Config.QuickMessage> GetQuickMsgList() => Config.QuickMessage.configs;

    /// <summary>So many servers of a page of the list.</summary>
    public static List<GameServerData> GetRangeServer(int index, int SERVERAREANUM, int rangeCount)
        => PublicGameData.gameServerDataList.GetRange(index * SERVERAREANUM, Math.Min(rangeCount, SERVERAREANUM));

    /// <summary>Sets the tutorial's group, whatever the name says.</summary>
    public static void Get3V3TutorialCurrentGroup(int group) => EventCenterManager.current_group = group;

    public static void ChatEmojiListClear() => ChatUIMgr.emojiList.Clear();

    public static GameResultHeroSlot.GameResultHeroSlotData? GetResultHeroSlotDataByUid(
        List<GameResultHeroSlot.GameResultHeroSlotData> list, int uid)
        => list.Find(row => row.uid == uid);

    /// <summary>By id, and the larger stack first.</summary>
    public static void SetBackpackDtoListSort(List<BackPackData>? bList)
        => bList?.Sort((one, other) => (one.id, other.RewardValue).CompareTo((other.id, one.RewardValue)));

    /// <summary>Shows the small badge of a stage, 0 for none. Its number is loaded, but left hidden.</summary>
    public static void ChangeRankIcon(int stage, DrawingView? img_rank, DrawingView img_rank_num)
    {
        if (LuaScriptMgr.Instance is not { IsOpen: true } scripts)
        {
            return;
        }

        LuaTable? row = stage == 0
            ? null
            : scripts.GetLuaTable("Config.GameRank.configs")?[stage] as LuaTable
                ?? throw new KeyNotFoundException($"The ladder has no stage {stage}.");
        AssetBundleLoader.LoadSprite($"{RankImages}rank_b_{row?.Int("icon") ?? 0}.png", img_rank);
        img_rank_num.Object.Active = false;
        if (row is not null && Whole<int>(row["rank_list"]) is not -1 and int number)
        {
            AssetBundleLoader.LoadSprite($"{RankImages}rank_num_a_{number}.png", img_rank_num);
        }
    }
}
