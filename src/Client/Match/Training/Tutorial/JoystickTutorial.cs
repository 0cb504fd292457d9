using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The learner runs from place to place, without a ball.</summary>
public sealed class JoystickTutorial : TutorialBehaviour
{
    /// <summary>The mark at the place to reach. The step uses a copy.</summary>
    public TutorialTriggerObject tutorialTriggerObject = null!;

    public string messageText = "";

    /// <summary>The places in their order, one for each success.</summary>
    public Vector3[] respawnPosition = [];

    public bool isComplete;

    private TutorialTriggerObject? target;

    public override ID charBehavID => ID.Pickup;

    public override void OnExit() => target.OrNull()?.Object.Active = false;

    public override void ProgressTask(int taskIndex)
    {
        base.ProgressTask(taskIndex);
        if (target is null)
        {
            return;
        }

        (int reached, int wanted) = (tasks[taskIndex].currentCount, tasks[taskIndex].conditionCount);
        if (reached < wanted)
        {
            PlaceObject(reached);
        }
        else
        {
            target.particle?.Transform.Position = respawnPosition[wanted - 1];
            target.isComplete = true;

            // Not all of it, or nobody would see the last burst.
            target.model.OrNull()?.Active = false;
        }

        target.particle?.Play();
    }

    /// <summary>Moves the mark to its next place, and the burst to where the learner has just arrived.</summary>
    public void PlaceObject(int index)
    {
        target?.Transform.Position = respawnPosition[index];
        target?.particle?.Transform.Position = respawnPosition[index - 1];
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetActiveBall(false);
        target.OrNull()?.Object.Destroy();
        target = tutorialTriggerObject.Object.Copy(tutorialTriggerObject.Object.Parent).Get<TutorialTriggerObject>()!;
        target.tutorialBehaviour = this;
        target.Transform.Position = respawnPosition[0];
        target.Object.Active = true;
    }
}
