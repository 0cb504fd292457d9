using Sideline;

/// <summary>How often somebody has played a kind of match, with wins and losses.</summary>
public sealed class BattleInfoSlot : Component
{
    public Label titleLabel = null!;
    public Label battleCountLabel = null!;
    public Label rateLabel = null!;
    public Label battle_win_count = null!;
    public Label battle_fail_count = null!;

    /// <summary>The share of losses.</summary>
    public Bar img_battle_win = null!;

    /// <summary>Its place in the row, which decides about its kind of match.</summary>
    public int index;

    public MatchGameData? data { get; private set; }

    /// <summary>The kind of match that it shows.</summary>
    public int Mode => index switch
    {
        1 => 3,
        3 => 1,
        5 => 6,
        6 => 5,
        _ => index,
    };

    /// <summary>Shows the matches of its kind; none for somebody who has not played any.</summary>
    public void SetData(MatchGameData? matches)
    {
        data = matches;
        Hide();
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (data is { } matches)
        {
            Show(matches.total, matches.win);
        }
    }

    /// <summary>Shows that nothing was played. Some places have their titles from the template.</summary>
    public void Hide()
    {
        titleLabel.Text = index is 4 or > 5 ? titleLabel.Text : Localization.Localize($"USERINFOMATCHMODE{Mode}");
        Show(0, 0);
    }

    private void Show(int total, int wins)
    {
        float share = total < 1 ? 0 : (float)wins / total;
        battleCountLabel.Text = Utile.Matches(total);
        battle_win_count.Text = $"{wins}{Localization.Localize("ko_gameRegularSeason_WinState")}";
        battle_fail_count.Text = $"{total - wins}{Localization.Localize("ko_gameRegularSeason_LoseState")}";
        img_battle_win.Value = 1 - share;
        rateLabel.Text = $"{share * 100:f1}%";
    }
}
