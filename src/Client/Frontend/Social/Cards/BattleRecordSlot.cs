/*
 * Fills one badge of a player's card from his battle totals, with the index set on the slot
 * deciding between MVP count, best division and league.
 */
using Sideline;

/// <summary>A badge for the best that somebody has done.</summary>
public sealed class BattleRecordSlot : Component
{
    private const int Mvp = 1;
    private const int Division = 2;
    private const int League = 3;

    public DrawingView battleRecordIcon = null!;
    public Label battleRecordName = null!;
    public Label txt_title = null!;

    /// <summary>Which badge it shows.</summary>
    public int index;

    public void UpdateUI(BattleInfoData battles)
    {
        // Clears the name first, since the league case sets only a title and would otherwise keep
        // older text; an unknown index leaves the icon hidden.
        HideAll();
        battleRecordIcon.Object.Active = index is Mvp or Division or League;
        switch (index)
        {
            case Mvp:
                (battleRecordName.Text, txt_title.Text) = ($"{battles.mvpNum}", "MVP");
                break;
            case Division:
                // Set on each update, so a slot greyed for division 0 regains its colour for the
                // next player.
                battleRecordIcon.IsGrey = battles.maxDivision == 0;
                battleRecordName.Text = PersonView.ShowDivision(battles.maxDivision, battleRecordIcon);
                txt_title.Text = Localization.Localize("TROPHYTITLE1");
                break;
            case League:
                txt_title.Text = Localization.Localize("ProfessionalLeague");
                break;
        }
    }

    public void HideAll() => (battleRecordIcon.Object.Active, battleRecordName.Text) = (false, "");
}
