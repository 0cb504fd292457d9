using System.Numerics;
using Sideline;
using Sideline.Trees;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// The brain of a computer player whom a behaviour tree steers. Its public members are the words of the trees:
/// questions about the play, and actions that press buttons through the actuator and then watch the player until he is
/// done.
/// </summary>
/// <remarks>
/// An action that takes time keeps a flag while it runs, and several share one. A tree must therefore call an action
/// until it has ended, which the tree runtime sees to.
/// </remarks>
[StepOrder(MatchStep.Ai)]
[Asks(typeof(AIControlUtil))]
[Asks(typeof(Character))]
[Asks(typeof(GameTime))]
public sealed partial class BTCharacter : Agent
{
    [SetByCode]
    public Character m_character = null!;

    public int m_characterID = -1;
    public GameBehaviour.ID m_curGameBehavior;
    public ECharacterState m_curState;
    public Character.GamePosition m_gamePosition;

    /// <summary>When the last drive began, on the match clock.</summary>
    public float m_lastDriveinTime;

    /// <summary>How often the player has passed instead of carrying the ball out, in this game state.</summary>
    public int m_passInBallClear;

    public Vector3 m_ShootPosition;
    public Vector3 m_TargetPosition;

    private AIBehaviourControl m_Behaviorcontrol = null!;

    /// <summary>
    /// The beginning and the length of the action that is timed just now; each action has its own clock.
    /// </summary>
    private float startTime;

    private float duration;

    private static Ball ball => Ball.Current;

    private static GameState game => GameManager.Current.state;

    private static float now => GameTime.local;

    private static float playedTime => (float)Time.Played;

    private ID action => m_character.state.behaviour;

    private CharacterInput input => m_character.input;

    private Vector3 position => m_character.position;

    private bool holdsBall => ball.IsOwner(m_character.charID);

    private bool attacks => game.attackTeam == m_character.team;

    public Vector3 _get_m_ShootPosition() => m_ShootPosition;

    public void _set_m_ShootPosition(Vector3 value) => m_ShootPosition = value;

    public void OnGameBehaviourChanged(GameBehaviour.ID behavior)
    {
        if (behavior != m_curGameBehavior)
        {
            m_passInBallClear = 0;
        }

        m_curGameBehavior = behavior;
    }

    /// <summary>Runs until the match has been opened.</summary>
    public Status InitGameBehavior() => AIManager.IsBeforePlay(game.behaviour) ? Status.Running : StartBehaviorTree();

    public Status StartBehaviorTree()
    {
        m_curGameBehavior = game.behaviour;
        return Status.Success;
    }

    public ECharacterState GetCurrentState() => m_curState;

    /// <summary>Lets the stick and the buttons go.</summary>
    public Status Idle()
    {
        m_Behaviorcontrol.Stop();
        return Status.Success;
    }

    public bool CanAction() => m_character.isAI;

    public void Reset()
    {
        // The agent keeps what it knows for the whole match.
    }

    public void Print(string Message)
    {
        // Trees may carry remarks for a script's hook to pick up; the game itself says nothing.
    }

    public void PrintCharState(string Name) => Print(Name);

    protected override void OnCreated()
    {
        m_character = Get<Character>()!;
        m_Behaviorcontrol = m_character.aiBehaviourControl;
        m_gamePosition = m_character.gamePosition;
        InitBehavic();
        InitPlayer();
    }

    protected override void OnFrame()
    {
        // Who has been played by the computer for a while keeps his agent when his user comes back.
        if (m_character.charType is CharacterType.AI_ORIGINAL or CharacterType.AI_TRAINING)
        {
            Tick();
            AIControlUtil.WatchBall(m_character);
        }
    }

    /// <summary>The first call of an action that takes time.</summary>
    private static Status Begin(out bool flag)
    {
        flag = true;
        return Status.Running;
    }

    /// <summary>The later calls of an action that takes time.</summary>
    private Status Watch(ref bool flag, bool goesOn)
    {
        flag = goesOn;
        return goesOn ? Status.Running : Idle();
    }

    /// <summary>The later calls of an action that a special move may have replaced.</summary>
    private Status WatchWithVimor(ref bool flag, bool goesOn)
    {
        if (!goesOn && !IsInVimor() && currentVimor != ID.None)
        {
            // Held on, the button would begin the next one unasked.
            input.vimor = false;
            currentVimor = ID.None;
        }

        return Watch(ref flag, goesOn || IsInVimor());
    }

    private Status GiveUp()
    {
        m_Behaviorcontrol.Stop();
        return Status.Failure;
    }

    private bool Try(ID id) => m_character.skill.ProcessZanraTransition(id);
}
