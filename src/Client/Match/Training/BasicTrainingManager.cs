using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Leads through the lessons of the basic training.</summary>
[StandIn("The basic training cannot be played.")]
public partial class BasicTrainingManager : Singleton<BasicTrainingManager>
{
    /// <summary>The running lesson.</summary>
    public BasicTrainingBehaviour? currentTrainingBehaviour;

    public UIBasicTrainingController? uiController;

    /// <summary>Tells the current lesson what happened.</summary>
    public static void Invoke(BasicTrainingBehaviour.BasicTrainingEvents trainingEvent)
    {
    }

    /// <summary>Whether the current lesson forbids an action.</summary>
    public static bool CheckConstrainedSkill(CharacterBehaviour.ID id, Character character) => false;

    public IEnumerator Initialize()
    {
        Log.WarnOnce("The basic training cannot be played yet.");
        yield break;
    }
}
