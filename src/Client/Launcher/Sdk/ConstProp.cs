/// <summary>The words that the maker's account service and the game have in common.</summary>
public static class ConstProp
{
    // Properties.
    public const string APP_CHANNEL = "APP_CHANNEL";
    /// <summary>
    /// These property names are constants, so the compiler copies their values into the code that
    /// uses them. After a change, assemblies that refer to them must be built again.
    /// </summary>
    public const string SERVER_ID = "SERVER_ID";
    public const string LOGIN_TYPE = "LOGIN_TYPE";
    public const string DEVICE_ID = "DEVICE_ID";
    public const string GAME_UID = "GAME_UID";
    public const string JF_GAMEID = "JF_GAMEID";
    public const string JF_OPEN_LOG_URL = "JF_OPEN_LOG_URL";
    public const string JF_LOG_KEY = "JF_LOG_KEY";
    public const string SHARE_QQ_API = "SHARE_QQ_API";
    public const string SHARE_WEIXIN_API = "SHARE_WEIXIN_API";
    /// <summary>
    /// The value differs from the constant's name: the word exchanged is UIN, and FULL_UIN for the
    /// next one. Code that writes the text by hand must use the value.
    /// </summary>
    public const string UID = "UIN";
    public const string FULL_UID = "FULL_UIN";

    // Features.
    public const string MODE_HAS_MANAGER = "FEATURE_HAS_MANAGER";
    /// <summary>
    /// The constants start with MODE, their values with FEATURE. SdkE3dInternal.hasFeature answers
    /// false for whatever name it gets, these two included.
    /// </summary>
    public const string MODE_HAS_SWITCH_ACCOUNT = "FEATURE_HAS_SWITCH_ACCOUNT";

    // The kinds of its messages.
    public const string CALLBACKTYPE_OnFinishInit = "OnFinishInit";
    /// <summary>
    /// SdkE3dCallbackInternal treats only OnFinishInit specially. A message of another kind, such
    /// as this one, is logged and passed on unchanged to OnSdkCallBack.
    /// </summary>
    public const string CALLBACKTYPE_OnLoginDone = "OnLoginDone";
    /// <summary>
    /// This value begins with a small letter, unlike its neighbours. Kinds are compared by exact
    /// case, so OnLogoutDone would not match.
    /// </summary>
    public const string CALLBACKTYPE_onLogoutDone = "onLogoutDone";
    public const string CALLBACKTYPE_OnLeaveSdk = "OnLeaveSdk";
    public const string CALLBACKTYPE_OnContinue = "OnContinue";
    public const string CALLBACKTYPE_OnExitView = "OnExitView";
    public const string CALLBACKTYPE_OnExitViewFailed = "OnExitViewFailed";
    public const string CALLBACKTYPE_OnQueryFriendList = "OnQueryFriendList";
    public const string CALLBACKTYPE_OnQueryAvailablesInvitees = "OnQueryAvailablesInvitees";
    public const string CALLBACKTYPE_OnQueryMyAccount = "OnQueryMyAccount";
    public const string CALLBACKTYPE_OnApplyFriend = "OnApplyFriend";
    public const string CALLBACKTYPE_OnIsDarenUpdated = "OnIsDarenUpdated";
    public const string CALLBACKTYPE_OnQueryRank = "OnQueryRank";
    public const string CALLBACKTYPE_OnShare = "OnShare";
    public const string CALLBACKTYPE_OnReceivedNotification = "OnReceivedNotification";
    public const string CALLBACKTYPE_OnExtendFuncCall = "OnExtendFuncCall";
    public const string CALLBACKTYPE_OnSuccess = "OnSuccess";
    public const string CALLBACKTYPE_OnFailure = "OnFailure";
    public const string CALLBACKTYPE_OnCodeScannerFinish = "OnCodeScannerFinish";
    public const string CALLBACKTYPE_OnCreateQRCodeDone = "OnCreateQRCodeDone";
    public const string CALLBACKTYPE_OnWebViewNativeCall = "OnWebViewNativeCall";

    // What it is told of a player.
    public const string USERINFO_REGION_ID = "region_id";
    /// <summary>
    /// The keys of a player's data are in small letters, whereas the property names above are in
    /// capitals.
    /// </summary>
    public const string USERINFO_REGION_NAME = "region_name";

    // The first and the last state of its check, and of its ways to log in.
    public const int S_PREPARING = 0;
    /// <summary>
    /// The states run from 0 to 6, and those between have no name here. A check for a range can use
    /// the two ends.
    /// </summary>
    public const int S_GS_CHECK_ERR = 6;
    /// <summary>
    /// This is the number; AUTH_NAME_UNLOGIN is the text for the same state. The two series must
    /// not be mixed: 0 here also equals S_PREPARING, which belongs to another series.
    /// </summary>
    public const int AUTH_UNLOGIN = 0;
    public const int AUTH_TWITTER = 14;

    // The ways to log in, by name.
    public const string AUTH_NAME_UNLOGIN = "unlogin";
    public const string AUTH_NAME_NATIVE = "native";
    public const string AUTH_NAME_GUEST = "guest";
    public const string AUTH_NAME_GAMECENTER = "gamecenter";
    public const string AUTH_NAME_TWITTER = "twitter";
    public const string AUTH_NAME_FACEBOOK = "facebook";
    public const string AUTH_NAME_QQ = "qq";
    public const string AUTH_NAME_PARTNER1 = "partner1";
    public const string AUTH_NAME_PARTNER2 = "partner2";
    public const string AUTH_NAME_MOBILE = "mobile";
    public const string AUTH_NAME_WEIBO = "weibo";
    public const string AUTH_NAME_PARTNER3 = "partner3";
    /// <summary>
    /// A text in spite of its digits, and not one of the numbers between AUTH_UNLOGIN and
    /// AUTH_TWITTER.
    /// </summary>
    public const string AUTH_NAME_91 = "91";
    public const string AUTH_NAME_GOOGLE = "google";
    public const string AUTH_NAME_PARTNER4 = "partner4";
    public const string AUTH_NAME_WECHAT = "wechat";
    public const string AUTH_NAME_KAKAO = "kakao";

    // Languages and regions.
    public const string LANGUAGE_CODE_AUTO = "AUTO";
    public const string LANGUAGE_CODE_ES = "ES";
    /// <summary>
    /// The script is joined with an underscore, where .NET culture names have a hyphen, as in
    /// zh-Hant. A culture's name therefore needs converting before it is compared with these codes.
    /// </summary>
    public const string LANGUAGE_CODE_ZH_HANT = "ZH_HANT";
    public const string LANGUAGE_CODE_PT = "PT";
    public const string LANGUAGE_CODE_EN = "EN";
    public const string LANGUAGE_CODE_ZH_HANS = "ZH_HANS";
    public const string REGION_CN = "CN";
    public const string REGION_AS = "AS";
    public const string REGION_SA = "SA";
    public const string REGION_US = "US";

    // In place of an account or a device.
    public const string NOT_LOGIN = "not_login";
    public const string UNKNOWN_DEVICE = "unknown_device";
}
