using System.Numerics;
using Sideline;

/// <summary>
/// The decisions that a match leaves to chance. All draw from the stream that the match's seed decides.
/// </summary>
public static class RandomEx
{
    /// <summary>True with so many percent probability. It always takes one draw.</summary>
    public static bool Percent(float percent)
    {
        float drawn = Chance.Play.Range(0f, 100f);
        return percent > 0 && drawn <= percent;
    }

    /// <summary>
    /// An index by weights in percent, of which no more than 100 count; the length when none was met.
    /// The array holds running sums afterwards: do not use it as weights again.
    /// </summary>
    public static int Range(float[] percents)
    {
        float drawn = Chance.Play.Range(0f, MathF.Min(Sum(percents), 100));
        for (int i = 0; i < percents.Length; i++)
        {
            if (percents[i] > 0 && drawn <= percents[i])
            {
                return i;
            }

            if (i < percents.Length - 1)
            {
                percents[i + 1] += percents[i];
            }
        }

        return percents.Length;
    }

    /// <summary>An index by weights of any sum; the length when none was met. The array stays as it is.</summary>
    public static int FixedRange(float[] percents)
    {
        float drawn = Chance.Play.Range(0f, MathF.Max(0, Sum(percents)));
        float lower = 0;
        for (int i = 0; i < percents.Length; i++)
        {
            float upper = lower + percents[i];
            if (lower < drawn && drawn <= upper)
            {
                return i;
            }

            lower = upper;
        }

        return percents.Length;
    }

    /// <summary>Any direction on the court.</summary>
    public static Vector3 Direction() => VectorEx.FromYaw(Chance.Play.Range(0f, 360f));

    /// <summary>Any element; the default when there is none.</summary>
    /// <param name="list">What to choose from.</param>
    /// <param name="chance">Another stream, for what is only seen and heard.</param>
    public static T Select<T>(List<T> list, Chance? chance = null)
    {
        int index = (chance ?? Chance.Play).Range(0, list.Count);
        return list.Count == 0 ? default! : list[index];
    }

    /// <inheritdoc cref="Select{T}(List{T}, Chance)"/>
    public static T Select<T>(T[] array, Chance? chance = null)
    {
        int index = (chance ?? Chance.Play).Range(0, array.Length);
        return array.Length == 0 ? default! : array[index];
    }

    /// <summary>Any index but the current one; the current one when there is no other.</summary>
    public static int SelectNewIndex<T>(T[] array, int currentIndex)
    {
        if (array.Length <= 1 && currentIndex == 0)
        {
            return currentIndex;
        }

        int index;
        do
        {
            index = Chance.Play.Range(0, array.Length);
        }
        while (index == currentIndex);

        return index;
    }

    private static float Sum(float[] weights)
    {
        float sum = 0;
        foreach (float weight in weights)
        {
            sum += weight;
        }

        return sum;
    }
}
