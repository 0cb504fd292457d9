/*
 * Fills one row of the club list and hands a choice back to the GameClub that stands first in
 * Objects, which then shows that club's card.
 */
using Sideline;

/// <summary>A club among all.</summary>
public sealed class ClubRow : ScrollableCell<ClubData>
{
    public ClubBadgeView Badge = null!;
    public Label Name = null!;
    public Label Leader = null!;
    public Label League = null!;
    public Label Members = null!;
    public Label Status = null!;
    public Label Division = null!;

    /// <summary>The user has asked to be let in.</summary>
    public SceneObject Asked = null!;

    /// <summary>
    /// Without Objects, or with something else in first place, the choice is dropped silently.
    /// </summary>
    public void Choose() => (Objects?[0] as GameClub)?.Pick(Item);

    protected override void Show(ClubData club)
    {
        Badge.Show(club.icon);
        Name.Text = Markup.Plain(club.name);
        Leader.Text = Markup.Plain(club.createName);
        League.Text = ClubBadge.LeagueOf(club.level);
        Members.Text = $"{club.memembers}/{ClubBadge.MostMembers}";
        Status.Text = ClubTerms.Describe(club.status);
        // Stage 0 asks for no division, so the label stays empty.
        Division.Text = club.rankStage == 0 ? "" : ClubDivisionRow.Describe(club.rankStage);
        Asked.Active = club.ifApply == 1;
    }
}
