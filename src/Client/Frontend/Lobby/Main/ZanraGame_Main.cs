using System.Collections;
using Sideline;

/// <summary>
/// The lobby's main screen, from which every other is reached. Its script decides what it asks for, and when.
/// </summary>
public sealed partial class ZanraGame_Main : KoUIBehaviour
{
    private const string Places = "BottomUIPanel/MoveUI/GameObject/first/";
    private const string Modes = "RightUIGroup/RightUIGroup/";
    private const string Errands = "LeftUIGroup/LeftUIGroup/";

    public static ZanraGame_Main? instance { get => field.OrNull(); set; }

    /// <summary>The match's interface, loaded once for all matches.</summary>
    public static IAsset? g_UIGameAsset;

    /// <summary>The messages that it hears, each with the method of its script that answers.</summary>
    private static readonly Dictionary<string, string?> s_messages = new()
    {
        ["UpdateGameMainShowModel"] = "OnUpdateGameMainModel",
        ["HideGameMainShowModel"] = "OnHideGameMainModel",
        ["UpdateFirstChargeNewMark"] = "OnUpdateFirstChargeMark",
        ["GameClub_ApplyRedMark"] = "OnGameClubApplyMark",
        ["GameClub_Notice"] = "OnGameClubApplyMark",
        ["FirstChargeActive"] = null,
        [NotiConst.LevelUp] = null,
        [NotiConst.Function_Edit_TagChange] = null,
    };

    private static readonly (string Path, FunTag Tag)[] s_hiddenWhenClosed =
    [
        ("BottomUIPanel/MoveUI/DailyMissionBtn", FunTag.Function_Task),
        (Errands + "ActivityBtn", FunTag.Function_Activity),
        ("BottomUIPanel/MoveUI/RankBtn", FunTag.Function_Ranking),
        ("BottomUIPanel/MoveUI/ChatInfo", FunTag.Function_Talk),
        (Errands + "FirstPayBtn", FunTag.Function_FirstPay),
    ];

    private const string Puzzle = Errands + "PuzzleDrawButton";

    /// <summary>Units from the right edge to the puzzle's door: above PLAY, and beside the invitation to the tutorial.</summary>
    private const int PuzzleAmongDoors = 220;
    private const int PuzzleBesideInvitation = 432;

    /// <summary>The doors that open later: the account's level from which each is of use, and the key of its name.</summary>
    private static readonly (string Path, FunTag Tag, int Level, string Name)[] s_doors =
    [
        (Puzzle, FunTag.Function_Fortune, 2, "LEVELS_PUZZLE"),
        (Errands + "ClubBtn", FunTag.Function_Club, 5, "LEVELS_CLUB"),
        (Modes + "JoyBtn", FunTag.Function_Joy, 3, "LEVELS_FUN"),
    ];

    private static readonly (string Path, FunTag Tag)[] s_lockedWhenClosed =
    [
        (Places + "MyPlayerBtn", FunTag.Function_Players),
        (Places + "Trainning", FunTag.Function_Train),
        (Places + "bag", FunTag.Function_Bag),
        (Places + "Shop", FunTag.Function_Shop),
        (Modes + "BattleBtn", FunTag.Function_MultiPlayer),
        (Modes + "GuideBtn", FunTag.Function_Single),
        (Modes + "JoyBtn", FunTag.Function_Joy),
    ];

    public LuaTarget? luaTarget;

    /// <summary>Keeps fingers from the whole screen.</summary>
    public SceneObject? PanelMaskObj;
    public SceneObject? gametoolbtn;
    public SceneObject? firstChargeBtn;
    public CreditUI? creditUI;

    // Parts that the script and other screens drive.
    public SceneObject? firstChargeNewMark;
    public SceneObject? NewMailObj;
    public SceneObject? NewFriendObj;
    public SceneObject? newMessageMark;
    public SceneObject? newGuildMessageMark;
    public SceneObject? guildRedMark;
    public SceneObject? obj_questMark;
    public SceneObject? rankgameBtn;
    public SceneObject? trainbtn;
    public Label? chatText;

    /// <summary>The card that is open, which the pickers of heads and names bring up to date.</summary>
    public MyUserInfo? myUserInfo { get => field.OrNull(); set; }

    public TopMain? topMain => TopMain.Instance;

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>The player looks at this screen, and no window lies over it.</summary>
    private static bool IsBare
        => UIContextMgr.GetCurrentUIContext() is ZanraGame_MainContext && KoPOPWINMgr.popWinList.Count == 0;

    /// <summary>A ranking that is closed leads back to the activities, which have led there.</summary>
    public bool IsShowActivityWhenCloseRank;

    /// <summary>Hides or locks the buttons of the features that are closed.</summary>
    public void FunSwitch()
    {
        gametoolbtn?.Active = !CommonData.FindFunTag(FunTag.Activity_GameTool);
        foreach ((string path, FunTag tag) in s_hiddenWhenClosed)
        {
            Find(path)?.Active = !CommonData.FindFunTag(tag);
        }

        ShowProfitLogin();

        foreach ((string path, FunTag tag) in s_lockedWhenClosed)
        {
            bool isClosed = CommonData.FindFunTag(tag);
            Find(path + "/forbidden")?.Active = isClosed;
            if (Find(path + "/icon") is { } icon)
            {
                CommonFunc.SetGrey(icon, isClosed);
            }
        }
    }

    /// <summary>The names of the doors that a level opens, as keys of the texts.</summary>
    internal static IEnumerable<string> DoorsOf(int level)
        => s_doors.Where(door => door.Level == level && !CommonData.FindFunTag(door.Tag)).Select(door => door.Name);

    /// <summary>
    /// Shows the doors that this account can use. The invitation to the tutorial stands in their place; only the first of them,
    /// the puzzle's, has room beside it, and for the others it grows small.
    /// </summary>
    private void ShowDoors()
    {
        bool needsRoom = false;
        foreach ((string path, FunTag tag, int level, _) in s_doors)
        {
            bool isOpen = !CommonData.FindFunTag(tag) && Account.playUserData.level >= level;
            Find(path)?.Active = isOpen;
            needsRoom |= isOpen && path != Puzzle;
        }

        bool isLarge = _isInvited && !needsRoom;
        obj_FirstGo?.Active = isLarge;
        LearnBtn?.Active = _isInvited && needsRoom;
        Find(Puzzle)?.Get<Place>()?.X = new Extent(0, isLarge ? PuzzleBesideInvitation : PuzzleAmongDoors);
    }

    /// <summary>Shows the way to the rewards for newcomers to those who still are some.</summary>
    public void ShowProfitLogin() => Find(Errands + "ProfigLoginBtn")?.Active
        = !CommonData.FindFunTag(FunTag.Function_ProfitLogin) && GameProfitLoginCtrl.profitLoginList.Count > 0;

    /// <summary>Shows the character and the marks anew.</summary>
    public void UpdateUI()
    {
        LoadCharacterData();
        ClosePanelMask();
        UpdateNewInfo();
        creditUI?.ShowCredit(false);
    }

    public void OpenPanelMask() => PanelMaskObj?.Active = true;

    public void ClosePanelMask() => PanelMaskObj?.Active = false;

    /// <summary>Says once on this machine that low credit halves rewards.</summary>
    public void ShowCreditTip()
    {
        if (UsersDataManager.creditRewardRatio < 0.5f && Ko.LocalUserData.FirstShowCredit == 0)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("CreditPunishmentRule"), Object);
            Ko.LocalUserData.FirstShowCredit = 1;
        }
    }

    public override void OnMessage(FacadeMessage message)
    {
        base.OnMessage(message);
        if (message.Name == "FirstChargeActive")
        {
            firstChargeBtn?.Active = !CommonData.FindFunTag(FunTag.Function_FirstPay)
                && KoGameMainUIStart.Instance is not { ifFirstPay: true, ifReceivedFirstReward: true };
        }
        else if (message.Name == NotiConst.LevelUp)
        {
            ShowDoors();
        }
        else if (message.Name == NotiConst.Function_Edit_TagChange)
        {
            FunSwitch();
            ShowDoors();
        }
        else if (s_messages.GetValueOrDefault(message.Name) is { } method)
        {
            Tell(method);
        }
    }

    public override void UIAwake()
    {
        base.UIAwake();
        instance = this;
        luaTarget?.ManualInitLua();
        Tell("UIAwake");
    }

    public override void Open()
    {
        base.Open();
        Tell("Open");
    }

    public override void Reopen()
    {
        base.Reopen();
        Tell("Reopen");
    }

    /// <summary>Another player may stand in the lobby now.</summary>
    public override void KoUIUpdate() => Tell("OnUpdateGameMainModel");

    public override void UIUpdate() => TellOfLevel();

    public override void Recovery()
    {
        base.Recovery();
        Tell("Recovery");
    }

    public override void Stop()
    {
        base.Stop();
        Tell("Stop");
        DoubleInfo?.OnCloseInfo();
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        Tell("PlayEnterAnimation");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        Tell("PlayExitAnimation");
    }

    public override void AnimationCloseFinish()
    {
        base.AnimationCloseFinish();
        Tell("OnExitAnimationFinish");
    }

    protected override void OnCreated()
    {
        RegisterMessage(this, [.. s_messages.Keys]);
        Engine.Current.Focus.BackMissed.Add(AskToQuit);
        instance = this;
    }

    protected override void OnStart() => Run(ReturnToActivities());

    /// <summary>No routine outlives that another screen covers this one.</summary>
    protected override void OnEnabled() => Restart(ref _watchingActivities, WatchActivities());

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, [.. s_messages.Keys]);
        Engine.Current.Focus.BackMissed.Remove(AskToQuit);
        Call = null;
        if (ReferenceEquals(instance, this))
        {
            instance = null;
        }
    }

    private static IEnumerator ReturnToActivities()
    {
        yield return Wait.EndOfFrame;
        PublicDataManager.IsShowActivity |= PublicDataManager.IsRetrunEnterActivity;
    }

    /// <summary>The way back from the main screen leads out of the game.</summary>
    private static void AskToQuit()
    {
        if (IsBare)
        {
            KoPOPWindowUI.instance.ShowOkCancel(Localization.Localize("LOBBY_QUIT"), null, "QuitGame", "");
        }
    }

    private void Tell(string method, params object[] values) => luaTarget?.Tell(method, values);

    /// <summary>Replies also come while another screen covers this one, and then no routine can begin.</summary>
    private void Restart(ref Routine? routine, IEnumerator steps)
    {
        routine?.Stop();
        routine = Object.ActiveInScene ? Run(steps) : null;
    }
}
