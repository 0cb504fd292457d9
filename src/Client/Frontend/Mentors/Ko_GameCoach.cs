/*
 * Draws the mentors of the account and sends each change to the server: another page, a new page,
 * a hire, or five spares turned into one assistant. What it shows comes from the static
 * MentorDataManager, which ReadOwn fills from the reply to Refresh; the screen keeps no copy of
 * its own. Tabs call ChoosePage with their place, and rows call back into Take and Hire. Whatever
 * was asked, the answer ends in ShowAll, which redraws everything, and purchases go through Pay
 * first.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>
/// All mentors, and the pages on which a coach and an assistant stand together. The account plays with the chosen one.
/// </summary>
[NeedsTweens("GameCoachIn", "GameCoachOut")]
public sealed class Ko_GameCoach : KoUIBehaviour
{
    /// <summary>
    /// Must match the five that the list pattern in Compose takes: this one only decides whether
    /// the button shows.
    /// </summary>
    private const int SparesForAnother = 5;
    private const int Coins = 1;

    public List<MentorPageTab> Tabs = [];
    public Button NewPage = null!;

    /// <summary>Hold the coaches and the assistants.</summary>
    public Place Coaches = null!;
    public Place Assistants = null!;
    public MentorRow Row = null!;

    /// <summary>How many pieces there are, and what they are good for.</summary>
    public Label Pieces = null!;
    public Label Spares = null!;
    public Button ComposeButton = null!;

    public override void Refresh()
    {
        // Draws what is already known, so the screen has content until the reply brings it up to
        // date.
        ShowAll();
        Ask(Http.GetCoachInfo(Sid, callBack: MentorDataManager.ReadOwn), _ => ShowAll());
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("GameCoachIn");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.TweenRestartById("GameCoachOut");
    }

    /// <summary>Plays with the pair of another page.</summary>
    public void ChoosePage(int place)
    {
        // The place counts from 0 and may lie past the last page, which gives null and does
        // nothing. A press on the page in use is ignored too.
        if (MentorDataManager.Pages.ElementAtOrDefault(place) is { } page && page.Number != MentorDataManager.Page)
        {
            // Sends the page's own coach along, so only the page changes. Take uses the same
            // request with the current page and another coach.
            Ask(Http.ChangeCoachByPage(Sid, page.Number, page.Coach), _ => ShowAll(), Tabs[place]);
        }
    }

    public void BuyPage() => KoPOPWindowUI.instance.ShowOkCancel(
        string.Format(Localization.Localize("COACH_PAGE_ASK"), MentorDataManager.PagePrice),
        null, "", "", () => Pay(MentorDataManager.PagePrice, () => Ask(Http.BuyCoachPage(Sid, Coins), _ => ShowAll(), NewPage)));

    public void RenamePage() => KoPOPWINMgr.ShowPOPWin(new ChangeNameContext(
        Localization.Localize("COACH_RENAME"), ChangeNameContext.MentorPage, MentorDataManager.Page, null, null));

    /// <summary>Makes five spare assistants into one whom the player lacks.</summary>
    public void Compose()
    {
        // Matches five or more and does nothing with fewer; of seven spares the first five go and
        // two stay. These are Insids, not Ids: of one assistant owned as 3, 7 and 9, the spares
        // are 7 and 9, so one is always kept.
        if (MentorDataManager.Spares is [int first, int second, int third, int fourth, int fifth, ..])
        {
            Ask(Http.ComposeAssistCoach(Sid, first, second, third, fourth, fifth), ShowNew, ComposeButton);
        }
    }

    /// <summary>Puts somebody whom the player has on the chosen page.</summary>
    internal void Take(MentorData mentor, Component asker) => Ask(
        mentor.IsCoach
            ? Http.ChangeCoachByPage(Sid, MentorDataManager.Page, mentor.Id)
            : Http.EquipAssistCoach(
                Sid, MentorDataManager.Page, MentorDataManager.Own.Find(own => own.Id == mentor.Id)?.Insid ?? 0),
        _ => ShowAll(),
        asker);

    internal void Hire(MentorData mentor, Component asker)
    {
        // Settled before the question is put, so the price that the player confirms is the one
        // that is charged. With 30 pieces, a mentor for 30 is paid in pieces and one for 31 in
        // coins.
        bool isForPieces = MentorRow.PaysInPieces(mentor);
        KoPOPWindowUI.instance.ShowOkCancel(
            string.Format(
                Localization.Localize(isForPieces ? "COACH_HIRE_PIECES" : "COACH_HIRE"),
                MentorDataManager.NameOf(mentor.Id),
                isForPieces ? mentor.Pieces : mentor.Coins),
            null, "", "", () =>
            {
                if (isForPieces)
                {
                    Ask(Http.ComposeCoach(Sid, mentor.Id), ShowNew, asker);
                }
                else
                {
                    Pay(mentor.Coins, () => Ask(Http.BuyCoach(Sid, mentor.Id, Coins), ShowNew, asker));
                }
            });
    }

    /// <summary>
    /// Runs the purchase only if the account has the coins, else says that they are lacking.
    /// Callers reach it after the player has confirmed.
    /// </summary>
    private static void Pay(int coins, Action go)
    {
        if (Utile.CheckBanlanceEnough(PaymentType.Coin, coins))
        {
            go();
        }
        else
        {
            Utile.PopBanlanceNotEnoughWin(PaymentType.Coin);
        }
    }

    private void ShowNew(JToken detail)
    {
        ShowAll();
        Utile.ShowGifts(detail);
    }

    private void ShowAll()
    {
        foreach ((int place, MentorPageTab tab) in Tabs.Index())
        {
            tab.Show(MentorDataManager.Pages.ElementAtOrDefault(place));
        }

        // Each page needs a tab, so no more can be bought once the pages fill the tabs.
        NewPage.Object.Active = MentorDataManager.Pages.Count < Tabs.Count;
        // Keeps the order of the table, and gives an empty sequence for a kind that has no rows.
        ILookup<bool, MentorData> kinds = MentorDataManager.All.ToLookup(mentor => mentor.IsCoach);
        Utile.AddChild(
            Coaches.Transform, Row, [.. kinds[true]], (MentorData mentor, MentorRow row) => row.Show(mentor, this));
        Utile.AddChild(
            Assistants.Transform, Row, [.. kinds[false]], (MentorData mentor, MentorRow row) => row.Show(mentor, this));
        Pieces.Text = string.Format(Localization.Localize("COACH_PIECES"), MentorDataManager.Pieces);

        int spares = MentorDataManager.Spares.Count;
        // The first assistant in the table whom the account lacks and whose level it has reached.
        // Null means nobody is left to make for now, which changes the text and hides the button
        // however many spares there are.
        MentorData? next = kinds[false].FirstOrDefault(mentor => !MentorDataManager.Has(mentor.Id)
            && mentor.Level <= UsersDataManager.instance.playUserData.level);
        Spares.Text = string.Format(
            Localization.Localize(next is null ? "COACH_SPARES_DONE" : "COACH_SPARES"),
            spares,
            next is null ? "" : MentorDataManager.NameOf(next.Id));
        ComposeButton.Object.Active = next is not null && spares >= SparesForAnother;
    }
}
