namespace Zanra;

/// <content>Series of shots that ended alike.</content>
public sealed partial class CharacterStatistic
{
    public DunkResultCounter dunkFailedCounter { get; } = new();

    public LayupResultCounter layupFailedCounter { get; } = new();

    public NomarkShotResultCounter nomark2pointShotFailedCounter { get; } = new();

    public NomarkShotResultCounter nomark3pointShotFailedCounter { get; } = new();

    public MarkedShotResultCounter marked2pointShotSuccessCounter { get; } = new();

    public MarkedShotResultCounter marked3pointShotSuccessCounter { get; } = new();

    public ThreepointShotResultCounter threepointShotSuccessCounter { get; } = new();

    /// <summary>
    /// Lets the streaks of this kind of shot have their say: one of dunks and layups, open shots and marked ones, and
    /// then that of threes.
    /// </summary>
    public float ApplyShotResultRewardsPercent(float percent)
    {
        if (GameModeHelper.isTraining)
        {
            return percent;
        }

        ResultCounter? streak = FirstActive(layupFailedCounter, dunkFailedCounter)
            ?? FirstActive(nomark2pointShotFailedCounter, nomark3pointShotFailedCounter)
            ?? FirstActive(marked2pointShotSuccessCounter, marked3pointShotSuccessCounter);
        percent = streak?.ApplyPercent(this, percent, true) ?? percent;
        return threepointShotSuccessCounter.bActivated
            ? threepointShotSuccessCounter.ApplyPercent(this, percent, true)
            : percent;
    }

    /// <summary>The shot under way has ended: series that ended alike go on, the others are over.</summary>
    public void CloseStreaks(bool scored)
    {
        ReadOnlySpan<ResultCounter> misses =
            [dunkFailedCounter, layupFailedCounter, nomark2pointShotFailedCounter, nomark3pointShotFailedCounter];
        ReadOnlySpan<ResultCounter> baskets =
            [marked2pointShotSuccessCounter, marked3pointShotSuccessCounter, threepointShotSuccessCounter];
        foreach (ResultCounter streak in scored ? baskets : misses)
        {
            streak.Count();
        }

        foreach (ResultCounter streak in scored ? misses : baskets)
        {
            streak.Reset();
        }
    }

    private static ResultCounter? FirstActive(ResultCounter first, ResultCounter second)
        => first.bActivated ? first : second.bActivated ? second : null;

    /// <summary>
    /// Chooses the streaks that a shot of a kind can lengthen, before it is known whether it is marked.
    /// </summary>
    private void BeginStreaks(CharacterState.ActionType kind, bool isThreePoint)
    {
        dunkFailedCounter.SetActive(kind == CharacterState.ActionType.Dunk);
        layupFailedCounter.SetActive(kind == CharacterState.ActionType.Layup);
        threepointShotSuccessCounter.SetActive(
            kind is not (CharacterState.ActionType.Dunk or CharacterState.ActionType.Layup) && isThreePoint);
        SetMarkStreaks(false, false, isThreePoint);
    }

    private void SetMarkStreaks(bool isOpen, bool isMarked, bool isThreePoint)
    {
        nomark2pointShotFailedCounter.SetActive(isOpen && !isThreePoint);
        nomark3pointShotFailedCounter.SetActive(isOpen && isThreePoint);
        marked2pointShotSuccessCounter.SetActive(isMarked && !isThreePoint);
        marked3pointShotSuccessCounter.SetActive(isMarked && isThreePoint);
    }
}
