using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The icon of a skill that rests, under a shade that clears like the face of a clock.</summary>
public partial class UICooldownTimeElement : Component
{
    public const string SKILL_PATH = "Assets/ZanraLobby/Res/UnpackedImages/SkillIcon/Skill_{0}.png";
    public const string ALERT_TRIGGER_NAME = "Alert";

    public DrawingView? skillImage;
    public Cooldown? shadowImage;

    /// <summary>The skill that it shows; none without a picture of it.</summary>
    public CharacterBehaviour.ID characterBehaviourID;

    private Routine? _filling;

    public Animator? animator => Get<Animator>();

    public void Initialize(uint skillID)
    {
        if (skillImage != null && AssetBundleLoader.LoadAsset<Drawing>(string.Format(SKILL_PATH, skillID)) is { } icon)
        {
            skillImage.Drawing = icon;
            characterBehaviourID = (CharacterBehaviour.ID)skillID;
        }

        Object.Active = false;
    }

    /// <summary>Shows the icon; both moments are real time.</summary>
    public void StartFillAmount(float startTime, float endTime)
    {
        Object.Active = true;
        animator?.Enabled = true;
        _filling?.Stop();
        _filling = Object.ActiveInScene ? Run(Fill(startTime, endTime)) : null;
    }

    public void StopFillAmount()
    {
        _filling?.Stop();
        _filling = null;
        Stop();
        Object.Active = false;
    }

    public void Stop() => animator?.Enabled = false;

    public void SetTrigger(string name)
    {
        if (animator is { IsRunning: true } running)
        {
            running.SetTrigger(name);
        }
    }

    private IEnumerator Fill(float startTime, float endTime)
    {
        while (Time.Played < endTime)
        {
            shadowImage?.Rest = Math.Clamp((endTime - (float)Time.Played) / (endTime - startTime), 0, 1);
            yield return null;
        }
    }
}
