namespace Sideline;

/// <summary>How a solid answers what strikes it.</summary>
/// <param name="Bounce">The share of the speed that comes back from a hard hit.</param>
/// <param name="SoftLoss">How much less comes back from the softest hit.</param>
/// <param name="Grip">How well it holds what slides over it, which turns sliding into spin.</param>
public readonly record struct Surface(float Bounce, float SoftLoss, float Grip)
{
    /// <summary>The share of the speed that comes back.</summary>
    public float BounceAt(float speed) => Bounce - (SoftLoss * MathF.Exp(-speed));
}
