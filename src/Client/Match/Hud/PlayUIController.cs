using Sideline;

namespace Zanra;

/// <summary>The widgets of the player's own play.</summary>
[TemplateRecord]
public partial class PlayUIController
{
    public SceneObject? root;
    public UILeadingPlayer? leadingPlayer;
    public UIControl? controls;
    public UIPlayHelper? playHelper;
    public UISkillName? skillName;
    public UIStoryQuest? storyQuest;
    public UIEmoticon? emoticon;
    public UIChatView? chatView;
    public UICooldownTime? cooldownTime;
    public UIMentorActivation? mentorActivation;
}
