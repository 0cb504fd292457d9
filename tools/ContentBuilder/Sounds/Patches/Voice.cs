
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// One playing of a patch: which note, how hard, how long the key is held, and the dice for its small differences.
/// </summary>
internal sealed record Voice(Dice Dice, int Length)
{
    public double Hertz { get; init; } = 261.63;

    /// <summary>How much higher than a man's the mouth rings that speaks.</summary>
    public double Mouth { get; init; } = 1;

    public double Strength { get; init; } = 1;

    public double Hold { get; init; } = double.PositiveInfinity;
}
