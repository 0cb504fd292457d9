namespace Zanra;

/// <summary>One skill that can be trained. A class named after a skill may do more for it.</summary>
public class TrainingBehaviour(int id)
{
    private readonly TrainingAIController aiController = GameManager.Current.trainingManager!.aiController;

    public CharacterBehaviour.ID ID { get; } = (CharacterBehaviour.ID)id;

    /// <summary>The skill's drill, or none.</summary>
    public SkillTrainingTable.Row? table { get; } = SkillTrainingTable.Find_charBehavID(id);

    /// <summary>Whether it is a style of an ordinary action.</summary>
    public bool isVimorStyle => SkillVimorStyleTable.Find_id((int)ID) is not null;

    public virtual void OnExit()
    {
    }

    /// <summary>Brings the drill's other players to their places, or sends everybody away.</summary>
    public virtual void SetAI()
    {
        if (table is null)
        {
            aiController.ResetAI();
        }
        else
        {
            aiController.ResetAI(table, this);
        }
    }
}
