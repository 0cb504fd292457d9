using Sideline;

/// <summary>One player's row of a match's result.</summary>
public sealed partial class GameResultHeroSlot : Component
{
    // What a judgement is called on the way.
    private const int BattleLike = 1;
    private const int BattleDislike = 2;

    public Panel Back = null!;
    public DrawingView Head = null!;
    public DrawingView Position = null!;
    public Label Name = null!;
    public SceneObject Crown = null!;

    /// <summary>Holds the labels for points, twos, threes, rebounds, assists, steals, blocks and loose balls.</summary>
    public SceneObject Figures = null!;
    public Label Grade = null!;

    /// <summary>For somebody who has played with the user or against him: whether that was a pleasure.</summary>
    public Button Like = null!;
    public Button Dislike = null!;

    private GameResultHeroSlotData _row = new();

    /// <summary>Fills the row on a panel of a style. The screen knows the best figures.</summary>
    public void Show(GameResultHeroSlotData row, Ko_GameResult screen, string style)
    {
        Back.Style = style;
        Likeness.Show(row.charID, Head, Position, row.team);
        Name.Text = screen.ResultDataLoader?.HasLeft(row) == true
            ? $"{row.playerName}\n[lilac]{Localization.Localize("RESULT_LEFT")}[/]"
            : row.playerName;
        Crown.Active = row.isMVP == 1;
        Grade.Text = $"{row.grade:0.0}";
        _row = row;
        ShowJudgement();
        (int Own, int Best)[] figures =
        [
            (row.total_score, screen.GetPlayMaxScore()),
            (row.score, screen.GetPlayMaxTwoScore()),
            (row.three_score, screen.GetPlayMaxThreeScore()),
            (row.rebound, screen.GetPlayMaxReboundScore()),
            (row.assists, screen.GetPlayMaxAssist()),
            (row.steal, screen.GetPlayMaxStealScore()),
            (row.block, screen.GetPlayMaxBlockScore()),
            (row.loose, screen.GetPlayMaxLoose()),
        ];
        foreach ((Label label, (int own, int best)) in Figures.GetAllInChildren<Label>(inactiveToo: true).Zip(figures))
        {
            label.Tint = null;
            screen.SetLableMax(label, own, best);
        }
    }

    public void GiveLike() => Judge(isLike: true);

    public void GiveDislike() => Judge(isLike: false);

    private void Judge(bool isLike)
    {
        int judged = _row.uid;
        KoGameResultDataLoader? result = Ko_GameResult.instance?.ResultDataLoader;
        View.Of(this)?.Ask(
            HttpModule.instance.SetBattleFeedback(judged, isLike ? BattleLike : BattleDislike),
            _ =>
            {
                result?.Judgements[judged] = isLike;
                ShowJudgement();
            },
            Like.Object.Parent?.Transform);
    }

    /// <summary>What he has said stays to be seen, and is said once.</summary>
    private void ShowJudgement()
    {
        KoGameResultDataLoader? result = Ko_GameResult.instance?.ResultDataLoader;
        bool? judgement = result?.Judgements.TryGetValue(_row.uid, out bool isLike) == true ? isLike : null;
        bool isOpen = result?.MayJudge(_row) == true;
        (Like.Object.Active, Dislike.Object.Active) = (isOpen && judgement != false, isOpen && judgement != true);
        Like.Interactable = Dislike.Interactable = judgement is null;
    }
}
