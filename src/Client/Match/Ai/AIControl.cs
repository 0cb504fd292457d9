using System.Numerics;
using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>
/// Gives a computer player his brain, a tree or the learned policy, and then rests. For a training partner it stays
/// awake and runs the goals that the lesson commands.
/// </summary>
[StepOrder(MatchStep.Ai)]
public sealed class AIControl : Component
{
    public readonly Dictionary<AIInternalState, AIGoal> goalMaps = [];

    [SetByCode]
    public Character character = null!;

    public GameBehaviour.ID currentBehavior;
    public AIGoal? current;

    /// <summary>What a training partner does from his next thought on.</summary>
    public AIGoal? nextGoal;

    [SetByCode]
    public AICoreData aiCoreData = new();

    /// <summary>The player's tree agent; none when the policy plays him.</summary>
    public BTCharacter? btCharacter;

    /// <summary>Seconds since the last thought.</summary>
    public float elapsedTime;

    /// <summary>The training partner has been told to rest, and not to move since.</summary>
    public bool isIdle;

    /// <summary>While this holds, the situation of the match does not choose the player's goal.</summary>
    public bool changeGoalManually = true;

    /// <summary>A training partner is about to throw the ball to somebody, or does it.</summary>
    public bool isPassing => nextGoal is AIGoalPass
        || CharacterBehaviourEx.IsAction(character.state, CharacterState.ActionType.Pass);

    private bool isTrainingPartner => character.charType == CharacterType.AI_TRAINING;

    public bool CanAction() => character.isAI && AIControlUtil.IsInputPossible(character);

    public void OnGameBehaviourChanged(GameBehaviour.ID behavior) => currentBehavior = behavior;

    /// <summary>Has a training partner rest. What he was doing is dropped as it is.</summary>
    public void OnIdle()
    {
        isIdle = true;
        EnterTraining();
    }

    /// <summary>Ends whatever a training partner was told, and lets stick and buttons go.</summary>
    public void Forget()
    {
        if (isTrainingPartner && current is not null)
        {
            current.OnLeave();
            character.aiBehaviourControl.Stop();
            OnIdle();
        }
    }

    /// <summary>
    /// Has a training partner who has the ball throw it to somebody. Like a shot and a fetch it may be ordered in every
    /// frame: whoever is at it goes on, and if nothing comes of it he tries again.
    /// </summary>
    public void OnPass(Character player)
    {
        if (!isPassing && Ball.Current.IsOwner(character.charID))
        {
            nextGoal = new AIGoalPass(player);
        }
    }

    public void OnMove(Vector3 pos)
    {
        isIdle = false;
        nextGoal = new AIGoalMove(pos);
    }

    public void OnMoveImmediately(Vector3 destination)
    {
        isIdle = false;
        ChangeGoal(new AIGoalMove(destination));
    }

    public void OnShot() => nextGoal = nextGoal as AIGoalJumpShoot ?? new AIGoalJumpShoot();

    public void OnDrivein(bool left) => nextGoal = new AIGoalBreakThrough(left);

    public void OnPickup() => nextGoal = nextGoal as AIGoalPickUp ?? new AIGoalPickUp();

    /// <summary>Gives the player a fresh tree agent for the duel that ends the tutorial.</summary>
    public void StartTutorialCompete()
    {
        btCharacter?.IsActive = false;
        btCharacter = Object.Add<BTCharacter>();
    }

    /// <summary>Has the learned policy play the player. It writes his input itself, so the actuator rests.</summary>
    public void LoadDeepLearningAI()
    {
        Object.Add<DeepLearningAIController>();
        character.aiBehaviourControl.Enabled = false;
    }

    public void ChangeGoal(AIGoal nextGoal)
    {
        if (nextGoal == current)
        {
            return;
        }

        character.aiBehaviourControl.CancelInput();
        current?.OnLeave();
        current = nextGoal;
        DebugAI.ClearText(Transform);
        nextGoal.OnEnter(character);
    }

    public AIGoal GetNextGoal(GameBehaviour.ID behaviour)
    {
        Ball ball = Ball.Current;
        return goalMaps[behaviour switch
        {
            GameBehaviour.ID.MatchWaiting or GameBehaviour.ID.Playing => AIControlUtil.GetPlayingState(ball, character),
            GameBehaviour.ID.Jumpball => AIInternalState.Jumpball,
            GameBehaviour.ID.BallClear => AIControlUtil.GetBallClearState(ball, character),
            GameBehaviour.ID.AttackReady when !AIControlUtil.IsBallOwner(ball, character.charID)
                => AIControlUtil.IsMyTeamBall(ball, character)
                    ? AIInternalState.AttackReady
                    : AIInternalState.DefenceReady,
            GameBehaviour.ID.MatchResult => AIInternalState.MatchResult,
            _ => AIInternalState.Idle,
        }];
    }

    protected override void OnCreated() => character = Get<Character>()!;

    protected override void OnStart()
    {
        SetAICoreData();
        if (isTrainingPartner)
        {
            SetupAITrainingState();
        }
        else
        {
            SetupAIState();
        }

        if (IsForThePolicy())
        {
            LoadDeepLearningAI();
        }
        else
        {
            btCharacter = Object.Add<BTCharacter>();
        }

        Enabled = isTrainingPartner;
    }

    protected override void OnFrame()
    {
        if (!isTrainingPartner)
        {
            UpdateSituation();
        }
        else if (!CanAction())
        {
            return;
        }
        else if (GameManager.Current.state.behaviour == GameBehaviour.ID.GoalIn && !isIdle)
        {
            OnIdle();
        }
        else
        {
            UpdateTrainingMode();
        }
    }

    protected override void OnFixedStep()
    {
        if (DebugUI.isOn)
        {
            DebugUI.Text(Transform, "AIControl - current : ", current?.goalName ?? "");
            DebugUI.Text(Transform, "AIControl - nextGoal : ", nextGoal?.goalName ?? "");
        }
    }

    private void SetAICoreData() => aiCoreData = AIManager.Current.GetAICoreData(character.modelIndex, 50);

    private void SetupAIState()
    {
        Add(AIInternalState.Ball, new AIStateBall());
        Add(AIInternalState.Offence_BallClear, new AIStateOffenceBallClear());
        Add(AIInternalState.Offence, new AIStateOffence());
        Add(AIInternalState.BallClear, new AIStateBallBallClear());
        Add(AIInternalState.Defence, new AIStateDefence());
        Add(AIInternalState.LoseBall, new AIStateLoseBall());
        Add(AIInternalState.LoseBall_Air, new AIStateLoseBallAir());
        Add(AIInternalState.Rebound, new AIStateRebound());
        Add(AIInternalState.Defence_BallClear, new AIStateDefenceBallClear());
        Add(AIInternalState.AttackReady, new AIStateAttackReady());
        Add(AIInternalState.DefenceReady, new AIStateDefenceReady());
        Add(AIInternalState.Jumpball, new AIStateJumpBall());
        Add(AIInternalState.MatchResult, new AIStateMatchResult());
        Add(AIInternalState.Idle, new AIStateIdle());

        void Add(AIInternalState situation, AIGoal goal)
        {
            goal.Init(character);
            goalMaps[situation] = goal;
        }
    }

    private void SetupAITrainingState()
    {
        goalMaps[AIInternalState.Training] = new AIStateTraining();
        EnterTraining();
    }

    private bool IsForThePolicy() => !GameModeHelper.isStoryMode && ZanraLobby2Game.Instance.gameMode switch
    {
        ZanraLobby2Game.GameMode.SINGLE_1ON1 or ZanraLobby2Game.GameMode.SINGLE_3ON3 => true,
        ZanraLobby2Game.GameMode.MULTI_3ON3_AI0 => DeepLearningAIController.GetMultiplePlayerAIHardness(character) >= 1,
        _ => false,
    };

    private void EnterTraining()
    {
        DebugAI.ClearText(Transform);
        current = nextGoal = goalMaps[AIInternalState.Training];
        current.OnEnter(character);
    }

    /// <summary>
    /// After his first thought a training partner thinks in every frame: his goals keep their own pace.
    /// </summary>
    private void UpdateTrainingMode()
    {
        elapsedTime += Time.Delta;
        if (elapsedTime <= aiCoreData.brainSpeed || current is null)
        {
            return;
        }

        if (nextGoal is not null && nextGoal != current)
        {
            current.OnLeave();
            character.aiBehaviourControl.CancelInput();
            current = nextGoal;
            current.OnEnter(character);
        }

        if (current.Process() is FAIL or COMPLETE && current is not AIStateTraining)
        {
            EnterTraining();
        }
    }

    private void UpdateSituation()
    {
        if (currentBehavior == GameBehaviour.ID.None)
        {
            if (AIManager.IsBeforePlay(GameManager.Current.state.behaviour))
            {
                return;
            }

            currentBehavior = GameManager.Current.state.behaviour;
        }

        if (!changeGoalManually)
        {
            ChangeGoal(GetNextGoal(currentBehavior));
        }

        elapsedTime += Time.Delta;
        if (elapsedTime > aiCoreData.brainSpeed)
        {
            elapsedTime = 0;
            if (current?.Process() is FAIL or COMPLETE && current is not AIStateIdle && !changeGoalManually)
            {
                current.OnEnter(character);
            }
        }
    }
}
