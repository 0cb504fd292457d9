using System.Collections;
using Sideline;

/// <summary>The user's club, and all others. Who is in none can join one of them, or found his own.</summary>
[NeedsTweens("GameClubIn", "GameClubOut")]
public sealed partial class GameClub : KoUIBehaviour
{
    private const int MembersTab = 0;
    private const int LogTab = 1;
    private const int ClubsTab = 2;
    private const int WishesTab = 3;

    /// <summary>How often it looks who has come and gone, and which clubs there are.</summary>
    private const double SecondsBetweenLooks = 10;

    private static readonly List<string> s_messages = [NotiConst.GameClub_Notice, NotiConst.GameClub_ApplyRedMark];

    /// <summary>The name of the user's club.</summary>
    public Label Title = null!;
    public List<TabData> Tabs = [];

    /// <summary>Holds the tabs, which only a member has.</summary>
    public SceneObject TabBar = null!;

    /// <summary>The tab of those who would like to join, for who may answer them.</summary>
    public SceneObject WishesPick = null!;
    public SceneObject WishesMark = null!;

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>Somebody without a club sees only the others, and only officers see who would like to join.</summary>
    private int Shown => Account.Club is not { } club ? ClubsTab
        : Tab == WishesTab && !IsOfficer ? MembersTab
        : Tab;

    /// <summary>Whether the user may answer those who would like to join his club, and put members out.</summary>
    private static bool IsOfficer => Account.Club?.Own?.power <= Officer;

    public override void Refresh()
    {
        ShowFrame();
        Ask(Http.GetGuildInfo(Sid, 0), detail =>
        {
            _rest = detail.Int("exitGuild");
            ShowAll();
        });
    }

    public override void OnMessage(FacadeMessage message)
    {
        base.OnMessage(message);
        if (Object.ActiveInScene)
        {
            ShowAll();
        }
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("GameClubIn");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.TweenRestartById("GameClubOut");
    }

    public void ChooseTab(int tab)
    {
        Tab = tab;
        TurnPage();
        Refresh();
    }

    protected override void OnEnabled() => Run(LookAgain());

    protected override void OnCreated() => RegisterMessage(this, s_messages);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, s_messages);
    }

    private IEnumerator LookAgain()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
            if (Shown is MembersTab or ClubsTab)
            {
                Refresh();
            }
        }
    }

    /// <summary>Shows what is known without asking.</summary>
    private void ShowFrame()
    {
        ClubData? club = Account.Club;
        Title.Text = club is null ? Localization.Localize("CLUB_TITLE") : Markup.Plain(club.name);
        (TabBar.Active, FoundButton.Active) = (club is not null, club is null && _price > 0);
        TabData.Choose(Tabs, Shown);
        TabData.RestChosen(Tabs, Shown);
        WishesPick.Active = IsOfficer;
        WishesMark.Active = club?.applyNum > 0;
        if (club is not null)
        {
            ShowHome(club);
        }
    }

    private void ShowAll()
    {
        ShowFrame();
        ShowList();
    }

    private void ShowList()
    {
        switch (Shown)
        {
            case MembersTab:
                Members.Refill(Account.Club!.clubMememberList, this);
                break;
            case LogTab:
                Ask(Http.GetGuildLogs(Sid), detail => Log.Refill(detail.Items("log_list").ToList(), this));
                break;
            case WishesTab:
                Ask(Http.GetGuildApplyInfo(Sid), ShowWishes);
                break;
            default:
                AskForClubs();
                break;
        }
    }
}
