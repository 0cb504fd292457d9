using Quorra;
using Sideline;

/// <summary>
/// The board on which screens and scripts leave things for each other. Nothing on it outlives the process.
/// </summary>
public static partial class PublicGameData
{
    public const string Target_Platform = "Android";
    public const string INGAME_PROTOCOL_ENET = "ENET";
    public const string INGAME_PROTOCOL_TCP = "TCP";

    // What letters weigh when the length of a name or a comment is judged, and how much they may weigh together.
    public const int SetNameTotal = 6;
    public const float NameStringRate = 1.4f;
    public const float ChineseToLowerCharRate = 1.6f;
    public const float UpperToLowerCharRate = 1.12f;
    public const float SetName = 8.4f;
    public const int HotEvaluationTotal = 9;
    public const float HotEvaluation = 14.4f;
    public const int ChineseNum = 6;
    public const int LetterNum = 8;
    public const float ChineseToLetterRatio = 1.3333334f;

    public const float PvEStartGameDelay = 0;
    public const float PvPStartGameDelay = 0;
    public const int ActivityTimeCounter = 60;

    public static NowDT nowDT = new();

    /// <summary>Keeps the server's clock going, once the login has given it to the timers.</summary>
    public static TimerInfo NowDtInfo = new(nameof(PublicGameData), nowDT);

    public static string SvnNumber = "0";
    public static int LuaNumber;
    public static bool isOpenLogoShow;
    public static bool isFirstShowLog;
    public static string CurrentVersion = "";
    public static string? localResVersion;
    public static bool flag_NeedExatra;
    public static string CurrentGroup = "2";

    /// <summary>For how many seconds after his last sign of life a player counts as there.</summary>
    public static int onlineSeconde = 30;
    public static int UserOffLineSeconds = 30;

    /// <summary>The player has reached the lobby.</summary>
    public static bool isLoginSuccess;
    public static bool isRepair;
    public static string download_url1 = "";
    public static string download_url2 = "";
    public static string review_url = "";
    public static bool IsFirstLogin = true;

    /// <summary>The last pause did not come from the back key.</summary>
    [OfAccount]
    public static bool IfBackHome = true;
    public static bool isNotFirstLogin;
    public static string LOGIN_TYPE_STR = "LOGIN_TYPE_STR";

    /// <summary>How a download that failed is being dealt with; empty while all is well.</summary>
    public static string FLAG_LOAD_FAILE = "";
    public static bool isConnected;
    public static bool isEnteredFromTitle;
    public static ZanraUserState zanraUserState = ZanraUserState.Login;

    /// <summary>Which of the back end's notices the banner has shown since the login.</summary>
    [OfAccount]
    public static int NoticeTag;

    /// <summary>Against its name: whether the back end has clubs.</summary>
    public static bool isGuide;
    public static bool isLuaState;

    /// <summary>1 when players log in through the platform's own accounts.</summary>
    public static int isOpenSDK = 1;
    public static bool reLogin;
    public static bool switchAccount;
    public static bool isSdkLogin;

    /// <summary>What the announcement says.</summary>
    public static string notice = "";

    /// <summary>Whether the screen is nearly as high as it is wide.</summary>
    public static bool IfPad => Aspect < 1.4f;

    public static bool IfHWPad => Aspect is >= 1.4f and <= 1.5f;

    public static bool IfHWPad2 => Aspect is > 1.5f and <= 1.605f;

    /// <summary>Where the shadow of the lobby's character lies on a screen of this shape.</summary>
    public static float FootShadowPos => IfPad ? 7.2f : IfHWPad ? 8.2f : IfHWPad2 ? 8.7f : 9.6f;

    private static float Aspect => Screen.Width / Screen.Height;

    /// <summary>Moves the server's clock on by a second at each tick.</summary>
    public sealed class NowDT : ITimerBehaviour
    {
        public void TimerUpdate() => UsersDataManager.now_dt++;
    }
}
