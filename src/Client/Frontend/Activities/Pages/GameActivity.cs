using Sideline;

/// <summary>What the lobby gives and offers beside its matches, a page for each. Signing in has a window of its own.</summary>
public sealed class GameActivity : KoUIBehaviour
{
    private const int SignIn = 0;
    private const int GiftCode = 1;
    private const int Ranked = 2;
    private const int TimedLogin = 3;
    private const int ThreeOnThree = 4;
    private const int Ladder = 5;
    private const int Wins = 6;

    public TabDatas Tabs = new();
    public GiftCodeActivity Code = null!;
    public GameRankActivity Rankings = null!;
    public TimedLoginActivity PlayTime = null!;
    public Multi3On3Activity Multi = null!;
    public QualifyingActivity Qualifying = null!;
    public WinRewardActivity WinRewards = null!;

    /// <summary>Says that the player can still sign in today.</summary>
    public SceneObject SignInMark = null!;

    /// <summary>Says when matches pay double today.</summary>
    public Label Hours = null!;

    public override void Open()
    {
        Tab = TimedLogin;
        bool isLedToPage = PublicDataManager.ActivityTabIndex > SignIn;
        base.Open();
        if (UsersDataManager.IsShowActivityLoginNew == 1 && !isLedToPage)
        {
            ChooseTab(SignIn);
        }
    }

    public override void Stop()
    {
        base.Stop();
        EndSignIn();
    }

    public override void Close()
    {
        base.Close();
        EndSignIn();
    }

    /// <summary>Who has led here may have chosen a page.</summary>
    public override void Refresh()
    {
        Hours.Text = DoubleHours.Describe();
        int wanted = PublicDataManager.ActivityTabIndex;
        PublicDataManager.ActivityTabIndex = -1;
        ChooseTab(wanted > SignIn ? wanted : Tab);
    }

    public override void UIUpdate() => SignInMark.Active = UsersDataManager.IsShowActivityLoginNew == 1;

    public void ChooseTab(int tab)
    {
        if (tab == SignIn)
        {
            PopSignUpWindowUI.instance.ShowSignUpInfo();
            return;
        }

        Tab = tab;
        TurnPage();
        Tabs.SetContents(tab);
        Code.OnClose();
        Rankings.OnClose();
        PlayTime.OnClose();
        Multi.OnClose();
        Qualifying.OnClose();
        WinRewards.OnClose();
        Action show = tab switch
        {
            GiftCode => Code.ShowGiftCode,
            Ranked => Rankings.ShowRankInfo,
            ThreeOnThree => Multi.ShowMultiThreeInfo,
            Ladder => Qualifying.ShowQualifyingInfo,
            Wins => WinRewards.ShowRewardActivity,
            _ => PlayTime.ShowTimedLogin,
        };
        show();
    }

    /// <summary>Whoever follows an invitation from here would have the window over his match.</summary>
    private static void EndSignIn()
    {
        if (PopSignUpWindowUI.IsOpen)
        {
            PopSignUpWindowUI.instance.CloseWindow();
        }
    }
}
