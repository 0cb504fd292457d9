/*
 * Fills one row from a ranked match. SetData keeps the match, then sets the character's pictures,
 * the result, the score, the time and seven figures, of which the highest goes through SetGreen.
 * The other colour methods only tint the picture they are given.
 */
using Sideline;

/// <summary>A ranked match in a row: who was played, how it ended, and what he did, the best of it in green.</summary>
public sealed class RecentBattleSlot : Component
{
    private const string Result = "assets/zanralobby/res/images/match/matchnum/";

    public DrawingView heroIcon = null!;
    public DrawingView heroType = null!;
    public DrawingView resultImage = null!;
    public Label timeLabel = null!;
    public Label minuteLabel = null!;
    public Label scoreLabel = null!;
    public Label threepointLabel = null!;
    public Label reboundLabel = null!;
    public Label blockLabel = null!;
    public Label assistantsLabel = null!;
    public Label stealLabel = null!;
    public Label floorballLabel = null!;
    public Label txt_gameScore = null!;
    public Color colorWin = new(1, 0.9254902f, 0.5803922f, 1);
    public Color colorLose = new(1, 0.6f, 0.6f, 1);

    public GameRankUser? data { get; private set; }

    public void SetData(GameRankUser game)
    {
        data = game;
        // The flag is text: only "1" is a win, and anything else, null included, shows the losing
        // picture and colour.
        bool isWon = game.win == "1";
        Likeness.Show(game.playerid, heroIcon, heroType);
        resultImage.Drawing = AssetBundleLoader.LoadSprite(Result + (isWon ? "winText_00.png" : "loseText_00.png"));
        txt_gameScore.Tint = isWon ? colorWin : colorLose;
        txt_gameScore.Text = $"{game.thisteamscore:d2}:{game.thatteamscore:d2}";
        // Goes from milliseconds to the seconds that GetConvertTime is given, as
        // SeasonBattlePanel.Period does.
        DateTime end = TimeManager.GetConvertTime(game.dTime / 1000);
        timeLabel.Text = string.Format(Localization.Localize("LADDERTOURNAMENTINFO6"), end.Month, end.Day);
        minuteLabel.Text = $"{end.Hour:d2}:{end.Minute:d2}";
        (Label Label, int Value)[] figures =
        [
            (scoreLabel, game.score), (threepointLabel, game.threepointShot), (reboundLabel, game.rebound),
            (blockLabel, game.block), (assistantsLabel, game.assists), (stealLabel, game.steals),
            (floorballLabel, game.floorball),
        ];
        // The floor of 0 leaves a row of negative figures without green. With 12, 3 and 12 as the
        // highest, both twelves turn green; when all seven are 0, so do all seven.
        int best = Math.Max(figures.Max(figure => figure.Value), 0);
        // Each label goes back to white first, so a row that is filled again loses the green of
        // its former match.
        foreach ((Label label, int value) in figures)
        {
            (label.Text, label.Tint) = ($"{value}", Color.White);
            if (value == best)
            {
                SetGreen(label);
            }
        }
    }

    public void SetGreen(Label label) => label.Tint = new(0, 1, 0.49411765f, 1);

    public void SetWinColor(DrawingView graphic) => graphic.Tint = new(0, 0.5647059f, 1, 1);

    public void SetLoseColor(DrawingView graphic) => graphic.Tint = new(0.9098039f, 0, 0, 1);

    public void SetDrawColor(DrawingView graphic) => graphic.Tint = new(0.54509807f, 0.93333334f, 0, 1);
}
