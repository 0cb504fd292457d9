using System.Collections;
using Sideline;

/// <summary>
/// Shows how a ranked match has moved the player on the ladder. It lies over the screen that follows the result and goes by
/// itself, so that nobody waits for it who wants to play on.
/// </summary>
public sealed class GameResultRankMove : KoWINUIBehaviour
{
    private const int Demotion = 1;
    private const int Promotion = 2;

    /// <summary>Where he stood is seen for so long. By then the panel has lit his stars.</summary>
    private const double SecondsBefore = 1.1;
    private const double SecondsOfStep = 0.5;
    private const double SecondsOfSeries = 0.9;
    private const double SecondsAfter = 2.5;

    public GameResultRankAni Rank = null!;
    public DrawingView Number = null!;
    public DrawingView OldNumber = null!;
    public SceneObject Stars = null!;

    /// <summary>Holds the matches of a series, in place of the stars.</summary>
    public SceneObject Series = null!;

    /// <summary>The resting match that is copied.</summary>
    public DrawingView Match = null!;

    /// <summary>The star of the top stage, which has no end of them.</summary>
    public Acts Top = null!;
    public Label Count = null!;
    public Label Title = null!;
    public Label Words = null!;

    /// <summary>Spreads behind the emblem of a stage that he has risen to.</summary>
    public SceneObject Flash = null!;

    private RankMove? _move;
    private Routine? _play;
    private bool _isDone;

    public override void Open()
    {
        base.Open();
        _move = (context as GameResultRankMoveContext)?.Move
            ?? throw new InvalidOperationException("The ladder's news were opened with another window's context.");
        _isDone = false;
        Words.Object.Active = Flash.Active = false;
        Begin(_move.Before);
        _play?.Stop();
        _play = Run(Play(_move));
    }

    /// <summary>The first click shows the end at once, the next goes on.</summary>
    public void GoOn()
    {
        if (_isDone || _move is null)
        {
            Back();
            return;
        }

        _play?.Stop();
        Begin(_move.After);
        _play = Run(End(_move));
    }

    private static DivisionData? DivisionOf(GameRankUser standing)
        => DivisionDataManager.instance.GetDivisionDataByStage(standing.stage);

    private static void PlaySound(bool isGood) => AudioManager.Instance.PlayClip(isGood ? "reward_1" : "cancel_1");

    private void Begin(GameRankUser standing)
    {
        // Shown anew, the panel begins with the rank that it is given.
        Rank.Object.Active = Rank.afterRankImg.Object.Active = false;
        Rank.Climb(standing.stage, standing.star);
        Rank.Object.Active = true;
        Rank.ResetStar();
        Rank.ResetStarEffect();
        CommonFunc.ChangeLargeRankIcon(Rank.afterRankImg, OldNumber, DivisionOf(standing));
        Show(standing);
    }

    private IEnumerator Play(RankMove move)
    {
        (GameRankUser before, GameRankUser after) = (move.Before, move.After);
        yield return Wait.Seconds(SecondsBefore);
        if (before.IsInSeries)
        {
            ShowSeries(before, move.Series);
            Series.Children[move.Series.Count(sign => sign == ',')].Get<Acts>()?.Play("on");
            PlaySound(move.IsWon);
            yield return Wait.Seconds(SecondsOfSeries);
        }

        if (after.stage != before.stage)
        {
            AudioManager.Instance.PlayClip(move.IsWon ? "level_up" : "cancel_1");
            float seconds = Rank.PlayRankAni(move.IsWon ? Promotion : Demotion);
            Flash.Active = move.IsWon;
            Show(after);
            yield return Wait.Seconds(seconds);
        }
        else if (after.star != before.star)
        {
            yield return CountStars(before, after.star);
        }

        Show(after);
        yield return End(move);
    }

    private IEnumerator CountStars(GameRankUser before, int star)
    {
        ShowRow(before, isInSeries: false);
        int step = Math.Sign(star - Rank.star);
        while (Rank.star != star)
        {
            PlaySound(step > 0);
            float seconds = Rank.PlayStarAni(step);
            Rank.star += step;
            Count.Text = $"X{Rank.star}";
            Top.Play(step > 0 ? "on" : "off");
            yield return Wait.Seconds(seconds + SecondsOfStep);
        }
    }

    private IEnumerator End(RankMove move)
    {
        _isDone = true;
        Words.Text = move.Tell();
        Words.Object.Active = true;
        yield return Wait.Seconds(SecondsAfter);
        Back();
    }

    private void Show(GameRankUser standing)
    {
        CommonFunc.ChangeLargeRankIcon(Rank.beforeRankImg, Number, DivisionOf(standing));
        Count.Text = $"X{standing.star}";
        ShowSeries(standing, standing.upgrade_list);
        ShowRow(standing, standing.IsInSeries);
    }

    private void ShowRow(GameRankUser standing, bool isInSeries)
    {
        bool isAtTop = standing.stage == DivisionData.TopStage;
        (Series.Active, Top.Object.Active, Stars.Active) = (isInSeries, isAtTop, !isInSeries && !isAtTop);
        Title.Text = Localization.Localize(isInSeries ? "LADDERTOURNAMENTINFO13" : "TROPHYTITLE1");
    }

    private void ShowSeries(GameRankUser standing, string results) => Utile.AddChild(
        Series.Transform,
        Match,
        [.. Enumerable.Range(0, DivisionOf(standing)?.upGradeGame ?? 0)],
        (int index, DrawingView match) => Ko_GameLadderTournamentMain.ShowMatch(results, index, match));
}
