using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// What one of a drill's players does. It looks at the court in every frame; during a demonstration the record may say
/// when it acts.
/// </summary>
/// <param name="behaviour">The action that it stands for.</param>
public abstract class TrainingAI(ID behaviour)
{
    /// <summary>Metres from a spot at which a player stands on it.</summary>
    protected const float Gap = 0.3f;

    protected TrainingAIController AIController = null!;
    protected TrainingBehaviour traininigBehaviour = null!;

    private Vector3 _destination;

    /// <summary>The place in the row's lists, and that of the player among the helpers.</summary>
    public int aiIndex { get; set; }

    public ID BehaviourID => behaviour;

    /// <summary>
    /// Whether he plays for the user's team, whichever he belongs to: the ball goes to and fro between the two.
    /// </summary>
    public bool sidesWithUser => isToGiveBack || (joinsUser && ball.owner == user);

    /// <summary>Whether the user may pass to him.</summary>
    protected virtual bool joinsUser => CharacterBehaviourEx.IsOffenseAction(behaviour);

    /// <summary>Whether he needs the ball for what he does. Anybody else throws it back to the user.</summary>
    protected virtual bool usesBall => false;

    protected static Ball ball => Ball.Current;

    protected static Character user => Character.user!;

    /// <summary>Who is played.</summary>
    protected Character character => AIController.helper[aiIndex];

    protected bool hasBall => ball.owner == character;

    private bool isToGiveBack => hasBall && !usesBall && !AIController.isPlayingRecord;

    /// <summary>He has nothing to do, and waits for his next order.</summary>
    protected bool isIdle => character.aiControl is { current: AIStateTraining, nextGoal: AIStateTraining };

    /// <summary>Where he begins.</summary>
    protected Vector3 startPosition { get; private set; }

    public virtual bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        this.AIController = AIController;
        this.traininigBehaviour = traininigBehaviour;
        this.aiIndex = aiIndex;
        startPosition = character.position;
        return true;
    }

    /// <summary>Has him call for the ball if he should.</summary>
    public virtual void Update()
    {
        if (!AIController.passRequested[aiIndex] || ball.owner != user || character.team != user.team)
        {
            return;
        }

        if (character.currentBehaviour is { charBehavID: not ID.CharacterMove })
        {
            character.skill.GetZanraBehaviour<CharacterMove>()?.StartMove();
        }

        if (!character.state.giveMeTheBall)
        {
            character.input.cross = true;
        }
    }

    /// <summary>Throws the ball back if he has it by accident.</summary>
    public void GiveBack()
    {
        if (isToGiveBack)
        {
            character.aiControl.OnPass(user);
        }
    }

    /// <summary>Does what he is there for.</summary>
    public virtual void AT_Behaviour() => AIController.AI_recorder();

    public virtual void OnExit()
    {
    }

    protected bool Try(ID action) => character.skill.ProcessZanraTransition(action);

    /// <summary>Begins an action that needs no leave.</summary>
    protected bool Force(ID action) => character.skill.ProcessZanraTransition(action, isConfirmed: true);

    protected bool IsAt(Vector3 place) => VectorEx.DistanceYZero(character.position, place) <= Gap;

    /// <summary>Sends him somewhere, unless he is on his way there.</summary>
    protected void GoTo(Vector3 place)
    {
        if (character.aiControl.nextGoal is not AIGoalMove || Vector3.Distance(place, _destination) > 0.1f)
        {
            _destination = place;
            character.aiControl.OnMove(place);
        }
    }

    /// <summary>Has his next shot take the flight that the drill names.</summary>
    protected void FixFlight()
    {
        if (traininigBehaviour.table is { aiBallAnimation: { Length: > 0 } flight })
        {
            GameManager.Current.animationContainer.DisableBallAnimFind(flight);
        }
    }

    /// <summary>Teaches him an action that he lacks, with all that belongs to it.</summary>
    protected static void EquipCharacterBehaviour(Character character, ID characterBehaviourID)
    {
        CharacterSkill skill = character.skill;
        if (skill.GetZanraBehaviour(characterBehaviourID) is not null)
        {
            return;
        }

        skill.GenerateZanraBehaviour(characterBehaviourID, 1);
        foreach (SkillInfo related in skill.GetRelatedSkillInfoList((int)characterBehaviourID))
        {
            skill.GenerateZanraBehaviour(related.id, related.level);
        }

        character.InitializeCharacterBehaviours(true);
    }
}
