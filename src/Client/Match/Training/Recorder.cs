namespace Zanra;

/// <summary>Records a player's input and plays it again.</summary>
public partial class Recorder
{
    public Mode mode;

    public enum Mode
    {
        None = 0,
        Record = 1,
        Stop = 2,
        Play = 3,
    }
}
