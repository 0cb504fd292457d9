using System.Numerics;

namespace Zanra;

/// <summary>The stick on the screen.</summary>
public partial class UIJoystick : Singleton<UIJoystick>
{
    public Vector2 GetMoveAmount() => new(JoypadManager.AxisX, JoypadManager.AxisY);

    public void OnUserChanged(uint previousID, uint currentID)
    {
    }
}
