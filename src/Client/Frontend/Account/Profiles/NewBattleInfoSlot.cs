using Sideline;
using static MatchGameData;

/// <summary>How often somebody has played a kind of match, and how much of it he has won.</summary>
public sealed class NewBattleInfoSlot : Component
{
    public Label battleCountLabel = null!;
    public Label rateLabel = null!;

    /// <summary>The kind of match. All kinds between people together count as one.</summary>
    public GameMode mode = GameMode.BATTLE_1V1;

    public MatchGameData? data { get; private set; }

    /// <summary>Shows its kind out of a list of them.</summary>
    public void ShowOf(List<MatchGameData> modes)
    {
        Clear();
        SetData(mode == GameMode.BATTLE_MULTI
            ? Sum(modes.FindAll(each => each.mode != (int)GameMode.BATTLE_COMPUTER))
            : modes.Find(each => each.mode == (int)mode));
    }

    public void Clear() => (battleCountLabel.Text, rateLabel.Text) = ("0", "0.0");

    public void SetData(MatchGameData? matches)
    {
        data = matches;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (data is { } matches)
        {
            battleCountLabel.Text = $"{matches.total}";
            rateLabel.Text = matches.total < 1 ? "0.0" : $"{MathF.Round(100f * matches.win / matches.total, 1):f1}";
        }
    }

    private static MatchGameData Sum(List<MatchGameData> modes) => new()
    {
        mode = (int)GameMode.BATTLE_MULTI,
        total = modes.Sum(each => each.total),
        win = modes.Sum(each => each.win),
    };
}
