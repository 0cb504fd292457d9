using Sideline;

namespace Zanra;

/// <summary>The controls on the screen and how they are laid out.</summary>
public partial class UIControl : Component
{
    /// <summary>The controls by <see cref="ControlID"/>.</summary>
    public ControlData[] controls = [];

    public UIChatListControl? chatList;
    public UIVimorButton? vimorButton;

    public enum ControlID
    {
        Move = 0,
        Circle = 1,
        Triangle = 2,
        Rectangle = 3,
        Cross = 4,
        Vimor = 5,
        ControlChange = 6,
    }

    public void ActivateAllControls()
    {
        for (int i = 0; i < controls.Length; i++)
        {
            if (i != (int)ControlID.ControlChange || GameModeHelper.isTeamControl)
            {
                controls[i].controlObject.OrNull()?.Active = true;
            }
        }
    }

    /// <summary>Shows all controls but some.</summary>
    public void DeactivateControls(ControlID[] hidden)
    {
        ActivateAllControls();
        foreach (ControlID control in hidden)
        {
            controls[(int)control].controlObject.OrNull()?.Active = false;
        }
    }

    [TemplateRecord]
    public class ControlData
    {
        public string name = "";
        public SceneObject? controlObject;
    }
}
