/*
 * Lists clubs by page or by search, shows the picked one on a card, and sends the wish to join it
 * or to take that back. AskForClubs goes by _sought and _page, so Seek and ShowOthers set them
 * first. Its reply brings the list, the page count and the price, and settles which club is
 * picked. Picked holds that club's id, by which ShowCard, Join and Withdraw find their club.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>All clubs, which can be searched, and what one of them says of itself.</content>
public sealed partial class GameClub
{
    public ScrollableAreaController Clubs = null!;
    public InputField Search = null!;

    /// <summary>Shows the next clubs, if there are more than fit a page.</summary>
    public SceneObject OthersButton = null!;
    public SceneObject FoundButton = null!;

    /// <summary>The club that is picked.</summary>
    public SceneObject Card = null!;
    public ClubBadgeView CardBadge = null!;
    public Label CardName = null!;
    public Label CardLeader = null!;
    public Label CardNotice = null!;

    /// <summary>Joins a club, or asks to be let in, or takes that back.</summary>
    public Touchable JoinButton = null!;
    public Touchable AskButton = null!;
    public Touchable WithdrawButton = null!;

    /// <summary>Says why the user cannot join it.</summary>
    public Label Obstacle = null!;

    private List<ClubData> _clubs = [];
    private string _sought = "";
    private int _page = 1;
    /// <summary>
    /// Stays at 1 or more, since ShowOthers divides by it.
    /// </summary>
    private int _pages = 1;
    private int _price;

    /// <summary>The seconds for which somebody who has left a club can neither join another nor found one.</summary>
    private int _rest;

    public void Seek()
    {
        (_sought, _page) = (Search.Text.Trim(), 1);
        Clubs.Clear();
        AskForClubs();
    }

    /// <summary>
    /// Ends a search and turns to the next page, beginning again after the last: with 3 pages, 1, 2
    /// and 3 lead to 2, 3 and 1.
    /// </summary>
    public void ShowOthers()
    {
        (_sought, _page) = ("", (_page % _pages) + 1);
        Clubs.Clear();
        AskForClubs();
    }

    public void Found()
    {
        if (_rest > 0)
        {
            KoGameMainUIStart.Toast("CLUB_REST", TimeManager.GetSingleTime(_rest));
            return;
        }

        // Has no effect while the user is in no club, as Shown then gives the clubs' tab; once he
        // has one, his own club appears.
        Tab = MembersTab;
        KoPOPWINMgr.ShowPOPWin(new ClubFoundingContext(_price));
    }

    public void Join() => Ask(Http.ApplyGuild(Sid, Picked), OnAnswered, Card.Get<Place>());

    public void Withdraw() => Ask(Http.CancelGuildApply(Sid, Picked), OnAnswered, Card.Get<Place>());

    internal void Pick(ClubData club)
    {
        Picked = club.id;
        Clubs.NotifyCell(_clubs.IndexOf(club));
        ShowCard();
    }

    private void OnAnswered(JToken detail)
    {
        // Still no club but a pending wish means that he was not let in at once, so he is told
        // that he has asked.
        if (Account.Club is null && detail.Int("ifApply") == 1)
        {
            KoGameMainUIStart.Toast("CLUB_ASKED");
        }

        Tab = MembersTab;
        Refresh();
    }

    private void AskForClubs() => Ask(
        _sought.Length > 0 ? Http.SearchGuild(Sid, _sought) : Http.GetGuildInfoByPage(Sid, _page),
        detail =>
        {
            _clubs = [.. detail.Items("guild_list").Select(ClubData.Read)];
            (_pages, _price) = (Math.Max(detail.Int("pages", _pages), 1), detail.Int("price", _price));
            FoundButton.Active = Account.Club is null && _price > 0;
            // Stays after a search even with a single page, as it is the way back to the whole
            // list.
            OthersButton.Active = _pages > 1 || _sought.Length > 0;
            // Keeps the picked club if the new list has it, otherwise takes the first. An empty
            // list leaves Picked at 0, and ShowCard hides the card.
            Clubs.SelectIndex = Math.Max(_clubs.FindIndex(club => club.id == Picked), 0);
            Picked = _clubs.ElementAtOrDefault(Clubs.SelectIndex)?.id ?? 0;
            Clubs.Refill(_clubs, this);
            ShowCard();
        });

    private void ShowCard()
    {
        ClubData? club = _clubs.Find(each => each.id == Picked);
        Card.Active = club is not null;
        if (club is null)
        {
            return;
        }

        CardBadge.Show(club.icon);
        (CardName.Text, CardLeader.Text) = (Markup.Plain(club.name), Markup.Plain(club.createName));
        CardNotice.Text = club.notice.Length > 0 ? Markup.Plain(club.notice) : Localization.Localize("CLUB_NO_NOTICE");
        // The first match wins. Null means that nothing is in the way; the empty text, for a
        // member of a club, hides the buttons without giving a reason.
        string? obstacle = Account.Club is not null ? ""
            : club.ifApply == 1 ? "CLUB_WAITS"
            : club.status == ClubTerms.Closed ? "CLUB_TAKES_NOBODY"
            : club.memembers >= ClubBadge.MostMembers ? "CLUB_FULL"
            : club.exitGuild > 0 ? "CLUB_REST"
            : null;
        Obstacle.Text = obstacle is { Length: > 0 }
            ? string.Format(Localization.Localize(obstacle), TimeManager.GetSingleTime(club.exitGuild))
            : "";
        JoinButton.Object.Active = obstacle is null && club.status == ClubTerms.Open;
        AskButton.Object.Active = obstacle is null && club.status != ClubTerms.Open;
        WithdrawButton.Object.Active = Account.Club is null && club.ifApply == 1;
    }
}
