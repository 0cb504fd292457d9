/*
 * Fills one row from a past season: SetData keeps the record, looks up its character and its
 * division by number, and shows the portrait, the rank and the season's days.
 */
using Sideline;

/// <summary>A past season in a row.</summary>
public sealed class SeasonBattleSlot : Component
{
    /// <summary>The character whom every account has.</summary>
    private const int Starter = 2;

    public DrawingView userHead = null!;
    public DrawingView heroType = null!;
    public Label userSeason = null!;
    public Label userDivision = null!;
    public DrawingView img_Division = null!;
    public DrawingView img_DivisionNum = null!;

    public SeasonBattlePanel.SeasonHistoryData? data { get; private set; }

    public void SetData(SeasonBattlePanel.SeasonHistoryData season)
    {
        data = season;
        // A character that the lookup does not find is replaced by number 2, so the row still has
        // a portrait.
        Likeness.Show(
            CharacterDataManager.instance.GetCharacterDataByID(season.useful_player)?.characterID ?? Starter,
            userHead,
            heroType);
        // Null for an unknown stage: the name is then blank, and ChangeLargeRankIcon is handed the
        // null.
        DivisionData? division = DivisionDataManager.instance.GetDivisionDataByStage(season.stage);
        userDivision.Text = division?.name ?? "";
        CommonFunc.ChangeLargeRankIcon(img_Division, img_DivisionNum, division);
        userSeason.Text = SeasonBattlePanel.Period(season.start_dt, season.end_dt);
    }
}
