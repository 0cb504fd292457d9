namespace Zanra;

/// <content>What fills the gauge.</content>
public partial class Vimor
{
    /// <summary>What a character can do for his gauge.</summary>
    public enum Action
    {
        ThreePoints = 0,
        TwoPoints = 1,
        Rebound = 2,
        Assist = 3,
        Steal = 4,
        Block = 5,
        LooseBall = 6,
        Pass = 7,
        DriveIn = 8,
    }

    /// <summary>Gives back a share of what the special move in use has cost.</summary>
    public void Restore()
    {
    }

    public void Restore(Action action)
    {
    }

    public void Restore(float value, bool multiply, bool callDelegate)
    {
    }
}
