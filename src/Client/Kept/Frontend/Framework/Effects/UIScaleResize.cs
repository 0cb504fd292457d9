using System.Numerics;
using Sideline;

/// <summary>Gives its object another size, once, on a screen that is wider or narrower than a proportion.</summary>
public sealed class UIScaleResize : Component
{
    /// <summary>The screen's width over its height.</summary>
    public float ratio;

    public Condition condition;
    public Vector3 scale = Vector3.One;

    public enum Condition
    {
        OverThan = 0,
        LessThan = 1,
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        float screen = Screen.Width / Screen.Height;
        if (condition == Condition.OverThan ? screen > ratio : screen < ratio)
        {
            Transform.LocalScale = scale;
        }
    }
}
