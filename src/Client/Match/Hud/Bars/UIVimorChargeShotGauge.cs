using Sideline;

/// <summary>The bar of the charged shot, with a zone for each grade.</summary>
public class UIVimorChargeShotGauge : Component
{
    /// <summary>The move sets its value.</summary>
    public Bar slider = null!;

    /// <summary>The zones of the grades, one above the other in an object as high as the bar.</summary>
    public Place[] layoutElements = [];

    /// <summary>Shares the bar's height among the zones, in proportion to the values.</summary>
    public void Initialize(float[] values)
    {
        float sum = values.Sum();
        for (int i = 0; i < Math.Min(values.Length, layoutElements.Length) && sum > 0; i++)
        {
            layoutElements[i].Height = new Extent(values[i] / sum, 0);
        }
    }
}
