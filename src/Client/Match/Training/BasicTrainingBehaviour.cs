/*
 * Gives a lesson the action it teaches, a key for its failure text and two animation hooks, whose
 * empty bodies let a subclass override just what it needs.
 */
using Sideline;

namespace Zanra;

/// <summary>One lesson of the basic training.</summary>
[StandIn("The basic training has no lessons.")]
public partial class BasicTrainingBehaviour : Component
{
    /// <summary>The action that the lesson teaches.</summary>
    public CharacterBehaviour.ID charBehavID;

    public string failedKey = "";

    /// <summary>
    /// The numbers are explicit and jump from 1 to 5, so a new event needs its own number.
    /// </summary>
    public enum BasicTrainingEvents
    {
        OnPickup = 0,
        OnPass = 1,
        OnPhysics = 5,
        OnShoot = 6,
        OnGoalIn = 7,
        OnFailed = 8,
    }

    public virtual void OnAnimEvent(string eventName)
    {
    }

    public virtual void OnAnimEnd(string curAnimStateName)
    {
    }

    public void ProgressTask(int failed, int positionReset)
    {
    }

    public void ShowDialogue(string key)
    {
    }
}
