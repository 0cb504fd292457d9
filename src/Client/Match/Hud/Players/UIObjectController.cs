using Sideline;

namespace Zanra;

/// <summary>Makes what lies on the floor below the players.</summary>
public partial class UIObjectController : Component
{
    /// <summary>The original that each player's floor object is copied from.</summary>
    public SceneObject? uiObject;

    public UIObject? Initialize(Character character)
    {
        if (uiObject == null)
        {
            return null;
        }

        SceneObject made = uiObject.Copy(Object);
        UIObject? marker = made.Get<UIObject>();
        marker?.character = character;
        made.Active = true;
        return marker;
    }
}
