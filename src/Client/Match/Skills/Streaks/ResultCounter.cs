namespace Zanra;

/// <summary>Counts a character's shots of one kind that ended alike one after the other, and nudges the next.</summary>
public class ResultCounter
{
    /// <summary>The shot under way is of this kind.</summary>
    public bool bActivated;

    public int resultCount;

    /// <summary>The shot under way may still lengthen the streak.</summary>
    public bool bConditionSuccess;

    /// <summary>The chance of the shot under way, as a share of 1, as the streak leaves it.</summary>
    public float ApplyPercent(CharacterStatistic stat, float percent, bool ignoreLog)
        => bActivated ? Weigh(percent) : percent;

    /// <summary>The chance of a shot of this kind, as a share of 1, as the streak leaves it.</summary>
    public virtual float Weigh(float percent) => percent;

    public void SetActive(bool active)
    {
        bActivated = active;
        bConditionSuccess = active;
    }

    public void UpdateCondition(bool extraCondition)
    {
        if (bActivated)
        {
            bConditionSuccess &= extraCondition;
        }
    }

    /// <summary>The shot ended otherwise: the streak is over.</summary>
    public void Reset(bool force = false)
    {
        if (bActivated || force)
        {
            resultCount = 0;
            SetActive(false);
        }
    }

    /// <summary>The shot ended as the others did.</summary>
    public void Count()
    {
        if (bActivated)
        {
            resultCount += bConditionSuccess ? 1 : 0;
            SetActive(false);
        }
    }

    /// <summary>Each miss makes the next shot a fifth likelier.</summary>
    protected float Comfort(float percent) => percent * (1 + (0.2f * resultCount));
}
