using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The menu of the skill training.</summary>
[StandIn("The skill training has no list of skills and characters.")]
public partial class UITrainingMenu : Component
{
    public void Initialize(List<CharacterData> characterDatas, int targetCharacterIndex, List<ID> vimorCharBehavIDs)
    {
    }

    public void OnCharacterChanged(CharacterData characterData, List<ID> vimorCharBehavIDs)
    {
    }

    public void OnTrainingStateChanged(int id, TrainingManager.State trainingState)
    {
    }

    /// <summary>Says that a skill has no demonstration yet.</summary>
    public void ActiveWorkProgressPanel(bool value)
    {
    }

    public void OnExit() => UIGame.OnQuitGame();
}
