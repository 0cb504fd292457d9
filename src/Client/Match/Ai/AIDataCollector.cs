using System.Numerics;

namespace Zanra;

/// <summary>Records how people play, so that an AI can learn from them. Nothing is recorded yet.</summary>
public partial class AIDataCollector
{
    public void Collect(Character user, bool[] buttons, Vector2 joystick)
    {
    }

    public void Save()
    {
    }
}
