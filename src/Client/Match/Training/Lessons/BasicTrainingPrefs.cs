using Sideline;

namespace Zanra;

/// <summary>How far the pupil is in his group of lessons.</summary>
public sealed class BasicTrainingPrefs : Component
{
    public int currentGroup;

    /// <summary>
    /// Which lessons have been passed, by their places in the group. They are known until the game ends;
    /// the account keeps the stars that they have earned.
    /// </summary>
    public static bool[] allProgress
    {
        get => [.. GlobalConfigureManager.BASIC_TRAINING_INIT_SMALL_TYPELIST];
        set => GlobalConfigureManager.BASIC_TRAINING_INIT_SMALL_TYPELIST = [.. value];
    }

    /// <summary>The lesson that the menu suggests, or none.</summary>
    public CharacterBehaviour.ID currentProgress { get; set; }
}
