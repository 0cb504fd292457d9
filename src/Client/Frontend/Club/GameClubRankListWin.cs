using Sideline;

/// <summary>Lets a club choose the division that it asks for.</summary>
[NeedsTweens("ClubRankListIn", "ClubRankListColIn", "ClubRankListOut", "ClubRankListColOut")]
public sealed class GameClubRankListWin : ClubWindow
{
    public ScrollableAreaController Divisions = null!;

    public GameClubRankListWinContext? gContext => context as GameClubRankListWinContext;

    protected override string Tweens => "ClubRankList";

    protected override object? Handed => gContext?.SelectStage ?? 0;

    /// <summary>Shows every division, after the choice to ask for none.</summary>
    public void Begin(int stage)
    {
        List<int> stages = [0, .. DivisionDataManager.instance.divisionList.Select(division => division.stage)];
        Divisions.SelectIndex = Math.Max(stages.IndexOf(stage), 0);
        Divisions.InitializeWithData(stages, objects: [this]);
    }

    internal void Take(int stage)
    {
        Action<int>? take = gContext?.CallBack;
        Back();
        take?.Invoke(stage);
    }
}
