using Sideline;
using Row = GameResultHeroSlot.GameResultHeroSlotData;

/// <content>The best figure of each column, which the rows light up.</content>
public sealed partial class Ko_GameResult
{
    private static readonly Color s_best = new(152 / 255f, 225 / 255f, 60 / 255f, 1);

    public int max_score;
    public int max_two_shoot;
    public int max_three_shoot;
    public int max_steal;
    public int max_block;

    /// <summary>The most rebounds.</summary>
    public int max_backboard;
    public int max_assist;
    public int max_loose;

    /// <summary>Finds the best figures, which the "GetPlayMax" operations then answer.</summary>
    public void GetMax()
    {
        (max_score, max_two_shoot, max_three_shoot) = (GetMaxScore(), GetMaxTwoScore(), GetMaxThreeScore());
        (max_steal, max_block, max_backboard) = (GetMaxSteal(), GetMaxblock(), GetMaxBackborad());
        (max_assist, max_loose) = (GetMaxAssist(), GetMaxLoose());
    }

    public int GetMaxScore() => Best(row => row.total_score);

    public int GetMaxTwoScore() => Best(row => row.score);

    public int GetMaxThreeScore() => Best(row => row.three_score);

    public int GetMaxSteal() => Best(row => row.steal);

    public int GetMaxblock() => Best(row => row.block);

    public int GetMaxBackborad() => Best(row => row.rebound);

    public int GetMaxAssist() => Best(row => row.assists);

    public int GetMaxLoose() => Best(row => row.loose);

    public int GetPlayMaxScore() => max_score;

    public int GetPlayMaxTwoScore() => max_two_shoot;

    public int GetPlayMaxThreeScore() => max_three_shoot;

    public int GetPlayMaxStealScore() => max_steal;

    public int GetPlayMaxBlockScore() => max_block;

    public int GetPlayMaxReboundScore() => max_backboard;

    public int GetPlayMaxAssist() => max_assist;

    public int GetPlayMaxLoose() => max_loose;

    /// <summary>Always none.</summary>
    public Transform? GetScoreMax() => null;

    /// <summary>Writes a figure, in green if nobody did better and it is more than nothing.</summary>
    public void SetLableMax(Label label, int number, int best)
    {
        label.Text = $"{number}";
        if (best != 0 && number == best)
        {
            label.Tint = s_best;
        }
    }

    private int Best(Func<Row, int> figure) => (resultDataLoader?.Herolist ?? []).Select(figure).Append(0).Max();
}
