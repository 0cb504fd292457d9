namespace Zanra;

/// <summary>Presses, one after the other, as they are being played.</summary>
public sealed class RLAction(params RLPress[] list)
{
    private const float ButtonSeconds = 0.5f;

    /// <summary>No button, and the stick at rest. It has no end, so that all can share it.</summary>
    public static readonly RLAction Stand = MakeMoveAction(0, 0);

    private int _at;

    public bool HasPress => _at < list.Length - 1 || Current?.CanExecute == true;

    /// <summary>The press that is being played.</summary>
    public RLPress? Current => _at < list.Length ? list[_at] : null;

    public static RLAction MakeMoveAction(float x, float z) => Make(x, z, RLKeySet.NoButton, -1);

    /// <summary>Takes a step of so many seconds and stands then, with a button held or without.</summary>
    public static RLAction MakeStepAction(float x, float z, float seconds, int button)
        => new(new RLPress(new RLKeySet(x, z, button), seconds), new RLPress(new RLKeySet(0, 0, button), -1));

    public static RLAction MakePassAction(float x, float z) => Make(x, z, RLKeySet.Cross, ButtonSeconds);

    /// <summary>The drive button with the stick toward the ring.</summary>
    public static RLAction MakeLobAction(float x, float z) => Make(x, z, RLKeySet.Rectangle, ButtonSeconds);

    public static RLAction MakeScreenAction() => Make(0, 0, RLKeySet.Rectangle, ButtonSeconds);

    public static RLAction MakeVimorAction(float during, float x, float z) => Make(x, z, RLKeySet.Vimor, during);

    /// <summary>
    /// The keys of this frame. The time of a press counts from the frame after the one in which it took over.
    /// </summary>
    public RLKeySet GetNextKeySet(float timeElapse)
    {
        _at += Current?.Execute(timeElapse) == false ? 1 : 0;
        return Current?.KeySet ?? RLKeySet.Blank;
    }

    private static RLAction Make(float x, float z, int button, float seconds)
        => new(new RLPress(new RLKeySet(x, z, button), seconds));
}
