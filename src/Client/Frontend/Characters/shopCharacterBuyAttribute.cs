using Sideline;

/// <summary>A bonus of a look.</summary>
public sealed class shopCharacterBuyAttribute : Component
{
    public Label Number = null!;
    public Label Name = null!;

    /// <summary>Shows a bonus.</summary>
    /// <param name="type">The rating that it raises, from 0.</param>
    /// <param name="value">By how much.</param>
    public void Set(int type, int value)
        => (Number.Text, Name.Text) = ($"+{value}", Localization.Localize($"BONUS{type + 1}"));
}
