/*
 * Gathers the widgets of the player's own play, so that other code reaches them through one
 * object. Initialize prepares the few that need it at the start, and SetControlEnable switches the
 * stick and the five buttons together. Widgets may be missing, and the methods here pass over
 * those that are.
 */
using Sideline;

namespace Zanra;

/// <summary>The widgets of the player's own play.</summary>
[TemplateRecord]
public partial class PlayUIController
{
    public SceneObject? root;
    /// <summary>
    /// Properties of this kind pass the stored widget through OrNull at each read, so callers can
    /// go straight on with a null check. The plain fields do not; their readers have to call OrNull
    /// themselves, as the score row does for mentorActivation.
    /// </summary>
    public UILeadingPlayer? leadingPlayer { get => field.OrNull(); set; }
    public UIControl? controls { get => field.OrNull(); set; }
    public UIChatView? chatView;
    public UISkillName? skillName { get => field.OrNull(); set; }
    public UIPlayHelper? playHelper { get => field.OrNull(); set; }
    public SceneObject? buttonRoot;

    /// <summary>Shows how good the connection is.</summary>
    public SceneObject? antenna;

    public UIEmoticon? emoticon { get => field.OrNull(); set; }
    public UIStoryQuest? storyQuest { get => field.OrNull(); set; }
    public UIMentorActivation? mentorActivation;
    public UICooldownTime? cooldownTime { get => field.OrNull(); set; }

    /// <summary>The buttons keep their looks while the controls are switched off.</summary>
    public bool pauseControlUpdate;

    public UIEventIcon? uiEventIcon;
    public UICardEffect? cardEffect { get => field.OrNull(); set; }

    /// <summary>Where lessons point to.</summary>
    public SceneObject? joystickPosition;
    public SceneObject? vimorPosition;
    public SceneObject? shootPosition;

    public UISynergy? uiSynergy;

    public bool Initialize()
    {
        storyQuest?.Object.Active = GameModeHelper.isStoryMode;
        cardEffect?.Initialize();
        return true;
    }

    /// <summary>Switches stick and buttons on or off.</summary>
    public void SetControlEnable(bool value)
    {
        UIJoystick.Instance?.SetJoysticActive(value);
        // The flag is the reverse of the argument: false switches the controls off and sets the
        // pause to true.
        pauseControlUpdate = !value;
        UIControlButton.circleButton.OrNull()?.SetActiveCollider(value);
        UIControlButton.controlChangeButton.OrNull()?.SetActiveCollider(value);
        UIControlButton.crossButton.OrNull()?.SetActiveCollider(value);
        UIControlButton.rectangleButton.OrNull()?.SetActiveCollider(value);
        UIControlButton.triangleButton.OrNull()?.SetActiveCollider(value);
    }
}
