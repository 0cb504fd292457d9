using System.Numerics;

namespace Zanra;

/// <summary>The stick on the screen.</summary>
public partial class UIJoystick : Singleton<UIJoystick>
{
    public Vector2 GetMoveAmount() => new(JoypadManager.AxisX, JoypadManager.AxisY);

    /// <summary>Shows a direction on the court as if a thumb pointed there.</summary>
    public void SetThumbPositionByModifiedValue(Vector3 direction)
    {
    }

    public void OnUserChanged(uint previousID, uint currentID)
    {
    }
}
