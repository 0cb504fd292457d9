/*
 * Offers a recorder's calls with empty bodies: Record drops what it is given and neither Subscribe
 * method keeps its feed, so only mode holds state.
 */
namespace Zanra;

/// <summary>Records a player's input and plays it again.</summary>
[StandIn("Input is neither recorded nor played again.")]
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

    public void Record(string key, object value, bool isVector)
    {
    }

    public void Subscribe_v(string key, Action<Vec3> feed)
    {
    }

    public void Subscribe_b(string key, Action<bool> feed)
    {
    }
}
