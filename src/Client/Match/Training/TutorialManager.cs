using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Leads through the tutorial.</summary>
[StandIn("The tutorial cannot be played.")]
public partial class TutorialManager : Singleton<TutorialManager>
{
    /// <summary>The step that is being taught.</summary>
    public TutorialBehaviour? current;

    /// <summary>Tells the current step what happened.</summary>
    public static void Invoke(TutorialBehaviour.TutorialEvent tutorialEvent)
    {
    }

    /// <summary>Whether the current step forbids an action.</summary>
    public static bool CheckConstrainedSkill(CharacterBehaviour.ID id, Character character) => false;

    public IEnumerator Initialize()
    {
        Log.WarnOnce("The tutorial cannot be played yet.");
        yield break;
    }
}
