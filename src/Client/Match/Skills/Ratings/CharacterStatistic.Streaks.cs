/*
 * Weighs a shot's chance by runs of like results: misses for dunks, layups and open shots, baskets
 * for marked shots and threes. Note calls BeginStreaks to mark the counters that the shot under
 * way belongs to, and CloseStreaks or LeaveStreaks ends that shot. Foresee goes through StreakOf
 * and Reward instead, which pick a counter from the shot's own facts and leave the marks alone, so
 * a shot that is only thought of changes nothing here.
 */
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
    /// Built on first use, since an initializer cannot refer to other instance members. It holds
    /// the same counter objects as the properties, so changes through it show there.
    /// </summary>
    private ResultCounter[] misses => field ??=
        [dunkFailedCounter, layupFailedCounter, nomark2pointShotFailedCounter, nomark3pointShotFailedCounter];

    private ResultCounter[] baskets => field ??=
        [marked2pointShotSuccessCounter, marked3pointShotSuccessCounter, threepointShotSuccessCounter];

    /// <summary>Lets the streaks that the shot under way belongs to have their say.</summary>
    public float ApplyShotResultRewardsPercent(float percent) => Reward(
        percent,
        FirstActive(layupFailedCounter, dunkFailedCounter)
            ?? FirstActive(nomark2pointShotFailedCounter, nomark3pointShotFailedCounter)
            ?? FirstActive(marked2pointShotSuccessCounter, marked3pointShotSuccessCounter),
        threepointShotSuccessCounter.bActivated);

    /// <summary>The shot under way has ended: series that ended alike go on, the others are over.</summary>
    public void CloseStreaks(bool scored)
    {
        // Neither loop looks at bActivated: after a basket, Count reaches all three counters in
        // baskets and Reset all four in misses.
        foreach (ResultCounter streak in scored ? baskets : misses)
        {
            streak.Count();
        }

        foreach (ResultCounter streak in scored ? misses : baskets)
        {
            streak.Reset();
        }
    }

    /// <summary>The shot under way has been called off: it belongs to no series.</summary>
    public void LeaveStreaks()
    {
        // Only the marks are cleared; neither Count nor Reset is called.
        Array.ForEach(misses, static streak => streak.SetActive(false));
        Array.ForEach(baskets, static streak => streak.SetActive(false));
    }

    private static ResultCounter? FirstActive(ResultCounter first, ResultCounter second)
        => first.bActivated ? first : second.bActivated ? second : null;

    /// <summary>A chance after a streak of dunks, layups, open shots or marked ones, and then that of threes.</summary>
    private float Reward(float percent, ResultCounter? streak, bool countsThrees)
    {
        if (GameModeHelper.isTraining)
        {
            return percent;
        }

        // The order matters, as the second weighing works on the result of the first: a marked
        // three passes through marked3pointShotSuccessCounter and then
        // threepointShotSuccessCounter.
        percent = streak?.Weigh(percent) ?? percent;
        return countsThrees ? threepointShotSuccessCounter.Weigh(percent) : percent;
    }

    private ResultCounter StreakOf(CharacterState.ActionType kind, bool isMarked, bool isThreePoint) => kind switch
    {
        CharacterState.ActionType.Dunk => dunkFailedCounter,
        CharacterState.ActionType.Layup => layupFailedCounter,
        _ when isMarked => isThreePoint ? marked3pointShotSuccessCounter : marked2pointShotSuccessCounter,
        _ => isThreePoint ? nomark3pointShotFailedCounter : nomark2pointShotFailedCounter,
    };

    /// <summary>Notes which streaks a shot can lengthen.</summary>
    private void BeginStreaks(CharacterState.ActionType kind, bool isMarked, bool isThreePoint)
    {
        dunkFailedCounter.SetActive(kind == CharacterState.ActionType.Dunk);
        layupFailedCounter.SetActive(kind == CharacterState.ActionType.Layup);
        threepointShotSuccessCounter.SetActive(
            kind is not (CharacterState.ActionType.Dunk or CharacterState.ActionType.Layup) && isThreePoint);
        // Set for dunks and layups too, so an unmarked dunk from inside the line activates both
        // dunkFailedCounter and nomark2pointShotFailedCounter. ApplyShotResultRewardsPercent
        // therefore has to ask the dunk and layup counters first.
        SetMarkStreaks(isMarked, isThreePoint);
    }

    private void SetMarkStreaks(bool isMarked, bool isThreePoint)
    {
        // Exactly one of these four ends up active, whatever the two flags are.
        nomark2pointShotFailedCounter.SetActive(!isMarked && !isThreePoint);
        nomark3pointShotFailedCounter.SetActive(!isMarked && isThreePoint);
        marked2pointShotSuccessCounter.SetActive(isMarked && !isThreePoint);
        marked3pointShotSuccessCounter.SetActive(isMarked && isThreePoint);
    }
}
