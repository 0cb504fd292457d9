using Sideline;

/// <content>What the lobby's scripts set in motion: rewards, invitations and matches.</content>
public static partial class LuaUtil
{
    private const uint AnyCourt = 0;

    /// <summary>Shows a script's list of the program's rewards.</summary>
    public static void ShowRewardWindow(LuaTable data, Action? afterCall = null)
        => ShowRewards(RewardsIn(data), afterCall);

    /// <summary>Shows rewards that are plain tables.</summary>
    public static void ShowRewardWindowLuaTable(LuaTable data, Action? afterCall = null)
        => ShowRewards(FillRewardDataWithLuaTable(data), afterCall);

    /// <summary>Credits rewards to the account as the client knows it.</summary>
    public static void GetRewardDataList(LuaTable data) => RewardData.GetRewardDataList(RewardsIn(data));

    /// <summary>Opens the party room and invites a player to a team.</summary>
    public static void Start3v3GameMatch(int uid, int id) => Invite(uid, id, isRanked: false, region: null);

    /// <inheritdoc cref="Start3v3GameMatch"/>
    public static void Start3v3Qualify(int uid, int id) => Invite(uid, id, isRanked: true, region: null);

    /// <inheritdoc cref="Start3v3GameMatch"/>
    public static void StartRegionMatch(int uid, int id, int isRegion) => Invite(uid, id, isRanked: false, isRegion);

    /// <summary>Asks for a friendship; the text is the rest of the request, such as "&amp;fuid=7".</summary>
    public static void AddFriend(string param)
        => HttpModule.instance.ApplyFriend(Account.playUserData.sid, param, null, OnSuccessApplyFriend);

    public static void OnSuccessApplyFriend(string text) => ShowPopWinOK(Localization.Localize("ADDFRIEND1"));

    public static void StoryEnterInGame() => Utile.LobbyGameDataSave(AnyCourt);

    /// <summary>Goes to the training of skills with a character, whatever mode is named.</summary>
    public static void SkillEnterSkillTraining(int playerId, int gameMode)
    {
        CommonData.gameMode = ZanraLobby2Game.Instance.gameMode = ZanraLobby2Game.GameMode.TRAINING;
        if (Account.playerList is [])
        {
            return;
        }

        if (GetSkinDataByCharacterID(playerId) is null)
        {
            Log.Error($"Character {playerId} has no look to train in.");
            return;
        }

        Utile.BeginPractice();
        Utile.LobbyGameDataAddComputerMyself([LineUp.SkinOf(playerId)]);
        Utile.LobbyGameDataSave(AnyCourt);
    }

    /// <summary>Hands over the computer's teams one by one, and then says that it is done.</summary>
    public static void LoadTrainingFormation(
        TrainFormationManager.EnumTrainDataType trainType, Action<TrainFormationData>? addTrainingCallback,
        Action? callback)
        => TrainFormationManager.instance.LoadData(
            teams =>
            {
                teams.ForEach(team => addTrainingCallback?.Invoke(team));
                callback?.Invoke();
            },
            trainType);

    /// <summary>A hole in the list is no reward: nobody could show or credit it.</summary>
    private static List<RewardData> RewardsIn(LuaTable data)
        => [.. data.Items.Where(item => item is not null).Cast<RewardData>()];

    private static void ShowRewards(List<RewardData> rewards, Action? after)
        => Utile.ShowReward(
            rewards, Localization.Localize("TipInfo36"), after, GetRewardType.Activity, StoryPartState.None);

    private static void Invite(int uid, int team, bool isRanked, int? region)
    {
        const int Ranked = 0;
        const int Ordinary = 2;
        PublicMatchData.InviteStranger = true;
        PublicMatchData.PartyQueue = isRanked ? PublicMatchData.MatchGameMode.Multi_Team_Rank
            : region == 1 ? PublicMatchData.MatchGameMode.RegionalLeague
            : PublicMatchData.MatchGameMode.Multi_Team;
        if (region is not null)
        {
            Quorra.Util.CallMethod("GameData", "SetRegionLeague", true);
        }

        UIContextMgr.Push(new Ko_GameTeamReadyContext(false));
        HttpModule.instance.MatchInviteFriend(
            uid, team, isRanked ? Ranked : Ordinary, 0, region ?? 0);
    }
}
