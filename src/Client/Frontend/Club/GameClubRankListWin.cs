using Sideline;

/// <summary>Lets a club choose the division that it asks for.</summary>
[NeedsTweens("ClubRankListIn", "ClubRankListColIn", "ClubRankListOut", "ClubRankListColOut")]
public sealed class GameClubRankListWin : ClubWindow
{
    public GameClubRankListWinContext? gContext => context as GameClubRankListWinContext;

    protected override string Tweens => "ClubRankList";

    protected override object? Handed => gContext?.SelectStage ?? 0;
}
