namespace Zanra;

/// <summary>
/// The order of work within a frame of the match, for <see cref="Sideline.StepOrderAttribute"/>. Whatever doesn't care
/// stays at 0 and comes after all of these but the last two.
/// </summary>
public static class MatchStep
{
    public const int Clock = -90;
    public const int Packets = -80;
    public const int Host = -70;

    /// <summary>Who touches whom, before anybody moves.</summary>
    public const int Contacts = -61;

    /// <summary>States that have come in are applied, others go out.</summary>
    public const int Characters = -60;

    /// <summary>Bodies take their step.</summary>
    public const int Movement = -55;

    /// <summary>Clips are chosen and their events raised.</summary>
    public const int Animation = -52;

    public const int Actions = -50;
    public const int Ball = -40;
    public const int UserInput = -30;
    public const int Ai = -20;
    public const int Cameras = 10;
    public const int Interface = 20;
}
