/*
 * Fills the page of the user's own club and sends the changes made there. ShowFrame calls ShowHome
 * whenever the account has a club, while ShowWishes gets either the list that the wishes' tab
 * asked for or the reply to an answer. Each change goes out through Ask, and its reply leads back
 * to ShowFrame, for Leave by way of Refresh, so the page is drawn from the account's club again.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>The user's own club.</content>
public sealed partial class GameClub
{
    /// <summary>
    /// A lower number ranks higher: IsOfficer accepts powers up to Officer, so the leader passes as
    /// well.
    /// </summary>
    internal const int Leader = 1;
    internal const int Officer = 2;

    public const int Yes = 1;
    public const int No = 2;

    /// <summary>So many matches a member has to play in a week for his club's chests.</summary>
    private const int MatchesForChests = 5;

    public ScrollableAreaController Members = null!;
    public ScrollableAreaController Log = null!;
    public ScrollableAreaController Wishes = null!;

    /// <summary>Answers all who would like to join.</summary>
    public Place Answers = null!;

    /// <summary>Who may join, which only the leader says.</summary>
    public ClubTerms Terms = null!;
    public ClubBadgeView Badge = null!;
    public Label League = null!;
    public Label Size = null!;
    public Label Notice = null!;

    /// <summary>The leader's ways to another badge and notice.</summary>
    public SceneObject EditBadge = null!;
    public SceneObject EditNotice = null!;

    /// <summary>The points of this week.</summary>
    public Label Week = null!;
    public Label WeekHint = null!;
    public ClubChestView[] Chests = [];
    public Touchable LeaveButton = null!;

    /// <summary>
    /// Sends the badge alone. Null, 0 and int.MinValue fill the places of notice, status and stage;
    /// a stage of 0 could not, since it means any division.
    /// </summary>
    public void ChangeBadge() => KoPOPWINMgr.ShowPOPWin(new GameChangeClubIconContext(
        Account.Club?.icon,
        badge => Ask(Http.ModifyGuildInfo(Sid, null, 0, int.MinValue, badge), _ => ShowFrame())));

    public void ChangeNotice() => KoPOPWINMgr.ShowPOPWin(new GameChangeClubNoticeWinContext(Account.Club?.notice));

    public void Talk() => KoPOPWINMgr.ShowPOPWin(new ZanraGameChatWindowContext { Talk = Conversation.Club });

    /// <summary>
    /// The only member left is asked a different question from the others.
    /// </summary>
    public void Leave() => KoPOPWindowUI.instance.ShowOkCancel(
        string.Format(
            Localization.Localize(Account.Club?.clubMememberList.Count == 1 ? "CLUB_LEAVE_LAST" : "CLUB_LEAVE_SURE"),
            Markup.Plain(Account.Club?.name ?? "")),
        null, "", "",
        () => Ask(Http.ExitGuild(Sid), _ => Refresh(), LeaveButton));

    public void AcceptAll() => Answer(0, Yes, Answers);

    public void DeclineAll() => Answer(0, No, Answers);

    /// <summary>Says yes or no to somebody who would like to join, by the number of his wish; 0 means all.</summary>
    internal void Answer(int wish, int reply, Component asker) => Ask(
        Http.ReplyGuildApply(Sid, wish, reply),
        detail =>
        {
            ShowFrame();
            ShowWishes(detail);
        },
        asker);

    private void ShowHome(ClubData club)
    {
        // Without an own entry the power is null, which equals no rank, so the leader's controls
        // stay hidden.
        bool isLeader = club.Own?.power == Leader;
        Badge.Show(club.icon);
        League.Text = string.Format(Localization.Localize("CLUB_LEAGUE"), ClubBadge.LeagueOf(club.level));
        Size.Text = string.Format(Localization.Localize("CLUB_SIZE"), club.memembers, ClubBadge.MostMembers);
        Notice.Text = club.notice.Length > 0 ? Markup.Plain(club.notice) : Localization.Localize("CLUB_NO_NOTICE");
        EditBadge.Active = EditNotice.Active = Terms.Object.Active = isLeader;
        // ClubTerms stores the new choice before it calls back, so Status and Stage already hold
        // what has to be sent.
        Terms.Show(club.status, club.rankStage, () => Ask(
            Http.ModifyGuildInfo(Sid, null, Terms.Status, Terms.Stage, null), _ => ShowFrame(), Terms));
        Week.Text = $"{club.week}";
        // After 3 matches 2 are missing; from 5 on the hint changes to the general words.
        int missing = MatchesForChests - club.matches;
        WeekHint.Text = missing > 0
            ? string.Format(Localization.Localize("CLUB_WEEK_PLAY"), missing)
            : Localization.Localize("CLUB_WEEK_WORDS");
        // Zip ends with the shorter list, so a view without a chest is left as it was.
        foreach ((ClubChestView view, ClubChest chest) in Chests.Zip(club.chests))
        {
            view.Show(chest);
        }
    }

    private void ShowWishes(JToken detail)
    {
        List<ApplyData> wishes = [.. detail.Items("apply_list").Select(ApplyData.Read)];
        Answers.Object.Active = wishes.Count > 0;
        Wishes.Refill(wishes, this);
    }
}
