using Sideline;

namespace Zanra;

/// <summary>One step of the tutorial.</summary>
[StandIn("The tutorial has no steps.")]
public partial class TutorialBehaviour : Component
{
    /// <summary>The action that the step teaches.</summary>
    public CharacterBehaviour.ID charBehavID;

    public enum TutorialEvent
    {
        OnPickup = 0,
        OnPass = 1,
        OnPhysics = 5,
        OnShoot = 6,
        OnGoalIn = 7,
    }
}
