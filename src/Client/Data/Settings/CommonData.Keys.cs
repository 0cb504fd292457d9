/// <content>
/// The keys of what is kept between two runs. One version reads what another wrote, so they never change.
/// </content>
public static partial class CommonData
{
    public const string defId = "DevId";

    /// <summary>The session. It lies in the protected store, never in the preferences.</summary>
    public const string userSid = "UserSid";
    public const string userAccount = "UserAccount";

    /// <summary>The remembered password. It lies in the protected store, never in the preferences.</summary>
    public const string userPwd = "UserPwd";
    public const string userInputAccount = "UserInputAccount";
    public const string userName = "UserName";
    public const string userHead = "UserHead";
    public const string playBGM = "PlayBGM";

    /// <summary>The answer to the agreement: one of the next two texts.</summary>
    public const string getUserPro = "GetUserPro";
    public const string UserReadOK = "UserReadOK";
    public const string UserReadCancel = "UserReadCancel";
    public const string clientInitResVesion = "ClientResourceVersion";
    public const string firstEnterGame = "PavoFirstEnterGame";
    public const string GameServerIP = "server_ip";
    public const string newGameServerIP = "NewGameServerIP";
    public const string newGameServerIPV6 = "NewGameServerIPV6";
    public const string newGameServerPort = "NewGameServerPort";
    public const string newGameServerName = "NewGameServerName";
    public const string skinoutimeTip = "skinoutimeTip";
    public const string skinneartimeTip = "skinneartimeTip";
    public const string OftenUse = "OftenUse";
    public const string MyRoomAuthKey = "my_room_auth_key";
    public const string page_HeroManager = "page_HeroManager";
    public const string page_MyheroSkill = "page_MyheroSkill";
    public const string NewAddServerIP = "NewAddServerIP";
    public const string NewAddKoreaServerIP = "NewAddKoreaServerIP";
    public const string NewAddServerPort = "NewAddServerPort";
    public const string NewAddKoreaServerPort = "NewAddKoreaServerPort";
    public const string NewAddServerMatchPort = "NewAddServerMatchPort";
    public const string NewAddServerName = "NewAddServerName";
    public const string NewAddKoreaServerName = "NewAddKoreaServerName";
    public const string SetBackgroundAudio = "SetBackgroundAudio";
    public const string SetEnvironmentAudio = "SetEnvironmentAudio";
    public const string SetIdentification = "SetIdentification";
    public const string SetChatShield = "SetChatShield";
    public const string SetVibrate = "SetVibrate";
    public const string SetPlayHelper = "SetPlayHelper";
    public const string SetDebugLog = "SetDebugLog";
    public const string SetBackgroundAudioVolume = "SetBackgroundAudioVolume";
    public const string SetEnvironmentAudioVolume = "SetEnvironmentAudioVolume";
    public const string SetIfBarrage = "SetIfFriendBarrage";
    public const string SetJoyStick = "SetJoyStick";
    public const string SetCameraMode = "CurrentCameraMode";
    public const string SetInGameEffect = "SetInGameEffect";
    public const string SimpleScene = "SimpleScene";
    public const string BlockChatEmo = "block_chat_emo";
    public const string SetMCVoice = "SetMCVoice";
    public const string SetBGM = "SetBGM";
    public const string SetPrerogative = "SetPrerogative";
    public const string GuideFirstFail = "GUIDE_FIRST_FAILE";
    public const string IsShowWeakNetTipToday = "IsShowWeakNetTipToday";
    public const string SetWeakNetTime = "SetWeakNetTime";

    /// <summary>The beginning of a key: the platform's account follows.</summary>
    public const string SetUnLockLevel = "SetUnLockLevel_";

    /// <summary>The beginning of a key: server and account follow.</summary>
    public const string LobbyShow = "LobbyShow";

    // What the platform's own login calls this game. There is no such login behind them.
    public const string MorvaneSDKAppID_Android = "A000000000";
    public const string MorvaneSDKAppID_IOS = "I000000000";
}
