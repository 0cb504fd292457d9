namespace Zanra;

/// <summary>Keys that are held for so many seconds; for less than none, until the action is replaced.</summary>
public sealed class RLPress(RLKeySet keySet, float during)
{
    public RLKeySet KeySet => keySet;

    public float During => during;

    public float Elapsed { get; private set; }

    public bool IsKeep => Elapsed < 0;

    public bool CanExecute => during < 0 || Elapsed <= during;

    /// <summary>Plays the press for a frame. False when it was over already.</summary>
    public bool Execute(float timeElapse)
    {
        bool goesOn = CanExecute;
        Elapsed += goesOn && during >= 0 ? timeElapse : 0;
        return goesOn;
    }
}
