using Sideline;

namespace Zanra;

/// <summary>What has to be done in a lesson, and how far the pupil is.</summary>
[TemplateRecord]
public sealed class BasicTrainingObjective
{
    /// <summary>So many successes pass the lesson.</summary>
    public int goalCount;

    /// <summary>So many attempts there are.</summary>
    public int attemptCount;

    public int failCount;
    public int successCount;
    public int currentCount;

    /// <summary>The current run of attempts is over.</summary>
    public bool isCompleted;

    /// <summary>The lesson has been passed, now or earlier.</summary>
    public bool isFinished;

    public bool isReached => successCount >= goalCount;

    /// <summary>Counts an attempt, if there is one left.</summary>
    /// <returns>Whether it counted.</returns>
    public bool Count(bool isFailed)
    {
        if (currentCount >= attemptCount)
        {
            return false;
        }

        currentCount++;
        failCount += isFailed ? 1 : 0;
        successCount += isFailed ? 0 : 1;
        return true;
    }

    /// <summary>Ends the run when the goal is reached, or can't be any more.</summary>
    public void Settle()
        => isCompleted |= isReached
            || currentCount >= attemptCount
            || attemptCount - currentCount + successCount < goalCount;

    public void Reset()
    {
        currentCount = failCount = successCount = 0;
        isCompleted = false;
    }
}
