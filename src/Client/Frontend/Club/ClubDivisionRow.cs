using Sideline;

/// <summary>A division that a club can ask of its members, by its stage; 0 for none.</summary>
public sealed class ClubDivisionRow : ScrollableCell<int>
{
    public DrawingView Emblem = null!;
    public Label Name = null!;

    /// <summary>What a club asks for: a division, or none.</summary>
    public static string Describe(int stage) => stage == 0
        ? Localization.Localize("CLUB_ANY_DIVISION")
        : string.Format(
            Localization.Localize("CLUB_FROM"), DivisionDataManager.instance.GetDivisionDataByStage(stage)?.name);

    public void Choose() => (Objects?[0] as GameClubRankListWin)?.Take(Item);

    protected override void Show(int stage)
    {
        PersonView.ShowDivision(stage, Emblem);
        Name.Text = Describe(stage);
    }
}
