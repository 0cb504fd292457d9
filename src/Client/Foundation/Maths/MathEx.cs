/// <summary>Small helpers for single numbers.</summary>
public static class MathEx
{
    /// <summary>The largest sum of whole units that does not exceed a value; 0 for a unit that is none.</summary>
    public static float TruncateByUnit(float value, float unit)
    {
        float sum = 0;
        while (unit > 0 && sum + unit <= value && sum + unit > sum)
        {
            sum += unit;
        }

        return sum;
    }

    /// <summary>Whether two numbers differ by no more than a ten-thousandth.</summary>
    public static bool Approximately(float a, float b) => MathF.Abs(a - b) <= 0.0001;
}
