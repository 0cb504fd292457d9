using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A place on the court that the learner has to reach.</summary>
public sealed partial class TutorialTriggerObject : Component
{
    /// <summary>The step that hears of it.</summary>
    public TutorialBehaviour? tutorialBehaviour { get => field.OrNull(); set; }
    public SceneObject? model;

    /// <summary>Bursts where a place was reached.</summary>
    public ParticleSystem? particle;

    /// <summary>How near is near enough, in metres.</summary>
    public float range = 1;
    public bool isComplete;
    public bool isExit = true;

    protected override void OnFrame()
    {
        if (isComplete || Character.user is not { } user)
        {
            return;
        }

        bool isNear = Vector3.Distance(user.position, Transform.Position) <= range;
        bool isReached = isNear && isExit;
        isExit = !isNear;
        if (isReached)
        {
            TutorialSFXController? sounds = GameManager.Current.tutorialManager?.tutorialSFXController;
            sounds?.Play(sounds.audioSources.others, sounds.audioClips.ballDribble);
            tutorialBehaviour?.ProgressTask(0);
        }
    }
}
