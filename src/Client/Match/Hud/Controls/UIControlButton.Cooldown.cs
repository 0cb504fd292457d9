using Sideline;

namespace Zanra;

/// <content>What the button has to wait for.</content>
public partial class UIControlButton
{
    private int _shownCount = 1;

    /// <summary>Shows how many drives the user has left.</summary>
    /// <returns>Whether the button stays enabled although its cooldown runs.</returns>
    public bool UpdateConsumptionText()
    {
        if (consumptionText == null || GameManager.Current.m_bMyObserverMode)
        {
            return false;
        }

        Character user = Character.user!;
        if (id == ID.RECTANGLE && Ball.Instance is { state.behaviour: BallBehaviour.ID.OWNED } ball
            && ball.IsOwner(user.charID))
        {
            if (!user.helper.GetEnabledManagedBehaviour(MentorBehaviour.ID.DriveinStack))
            {
                consumptionText!.Object.Active = false;
                return false;
            }

            int count = (int)MathF.Ceiling(user.helper.GetApplyBehavValue(MentorBehaviour.ID.DriveinStack, 0));
            if (count != _shownCount)
            {
                consumptionText.Text = $"x{count}";
                _shownCount = count;
            }

            consumptionText.Object.Active = true;
            if (consumptionShadeImage != null)
            {
                consumptionShadeImage.Value = PartRestored(user);
                consumptionShadeImage.Object.Active = true;
                return count > 0;
            }
        }

        consumptionText.Object.Active = false;
        if (consumptionShadeImage != null)
        {
            consumptionShadeImage.Value = 0;
            consumptionShadeImage.Object.Active = false;
        }

        return false;
    }

    /// <summary>Shades the button while a cooldown of its present use runs.</summary>
    public void UpdateCooldownShade(bool _bIgnoreDisableButton)
    {
        CooldownTime.CooldownTaskStruct task =
            Character.user!.skill.OrNull()?.cooldownTime?.GetStructLongestRemaining(id, state) ?? default;
        float remaining = task.endTime - Now;
        bool isWaiting = task.characterBehaviourID != CharacterBehaviour.ID.None && remaining > 0;
        if (isWaiting && !_bIgnoreDisableButton)
        {
            DisableButton();
        }

        shadeImage.OrNull()?.Rest = isWaiting ? Math.Clamp(remaining / task.cooldownTime, 0, 1) : 0;
    }

    private static float Now => (float)Time.Played;

    private static float PartRestored(Character user)
    {
        int index = GameModeHelper.isTraining ? Define.TRAINING_FAST_COOLDOWNID : Define.DRIVEINSTACK_COOLTIMEID;
        CooldownTime.CooldownTaskStruct task = user.skill.cooldownTime?.GetTaskByIndex(index) ?? default;
        return task.characterBehaviourID == CharacterBehaviour.ID.None || task.cooldownTime <= 0
            ? 1
            : Math.Clamp((Now - task.startTime) / task.cooldownTime, 0, 1);
    }
}
