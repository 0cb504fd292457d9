using System.Collections;
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;
using Parameter = Zanra.CharacterSystem.Type;

namespace Zanra;

/// <summary>
/// Directs the referee, who is also the announcer: he tosses the jump ball, leaves the court, and follows the play from
/// behind the baseline. Nothing in the match depends on him but where the ball waits.
/// </summary>
/// <remarks>
/// He looks before the ball steps: a miss is loose from the very frame of its last touch of the ring.
/// </remarks>
[StepOrder(MatchStep.Ball - 1)]
public partial class NPCController : Component
{
    private const string Supporting = "support";
    private const string Walks = "walk";
    private const string Missed = "failed";
    private const int Cheers = 2;
    private const int AtHisPlace = 3;

    /// <summary>The referee.</summary>
    public Template MCU = null!;

    /// <summary>Where he tosses the ball.</summary>
    public Vector3 startPosition = new(0, 0, 9.15f);

    /// <summary>His place beside the court.</summary>
    public Vector3 endPosition = new(-3, 0, 15);

    /// <summary>Where he steps to beside the court; its x follows the ball's.</summary>
    public Vector3 walkDestination = new(-10, 0, 15);

    /// <summary>Whether he steps along with the ball.</summary>
    public bool useMCUMoving;

    /// <summary>The action for which each player was called last, for as long as he is in it.</summary>
    private readonly Dictionary<Character, CharacterBehaviour.ID> _called = [];

    private CharacterSystem _characterSystem = null!;
    private MCU _mcu = null!;
    private List<SoundSource> audioSources = [];

    /// <summary>The turn of the last basket that he cheered.</summary>
    private uint recordedTurn;

    /// <summary>He has stepped along once in this state of the game.</summary>
    private bool isMoved;

    private bool setUpDone;

    /// <summary>The announcer's voice.</summary>
    public MCU mcu => _mcu;

    public CharacterSystem characterSystem => _characterSystem;

    /// <summary>Whether the referee is drawn. His voice is heard all the same.</summary>
    public bool isDrawn
    {
        set => _characterSystem.Object.GetAllInChildren<Figure>(inactiveToo: true).ForEach(body => body.Enabled = value);
    }

    private static Ball ball => Ball.Current;

    private Animator Body => _characterSystem.animator;

    private Transform Referee => _characterSystem.Transform;

    public bool Initialize()
    {
        _characterSystem = MCU.Copy<CharacterSystem>(Object);
        Referee.Position = startPosition;
        _mcu = _characterSystem.Get<MCU>() ?? throw new InvalidOperationException("The referee has no voice.");
        audioSources = _characterSystem.Object.GetAllInChildren<SoundSource>(inactiveToo: true);
        _characterSystem.Object.Active = false;
        return true;
    }

    /// <summary>Brings the referee to his place beside the court, once.</summary>
    public void SetUp()
    {
        if (setUpDone)
        {
            return;
        }

        setUpDone = true;
        audioSources.ForEach(static source => source.PlaysWhenEnabled = false);
        _characterSystem.Object.Active = true;
        Referee.Position = endPosition;
        TakePlace();
    }

    public void StartJumpball()
    {
        Referee.Position = startPosition;
        Referee.Rotation = Angles.Along(-Vector3.UnitZ);
        Body.SetBool(Walks, false);
        mcu.PlaySound("Beginning", Zanra.MCU.Voice.Type.Null);
        _characterSystem.Object.Active = true;
        Body.Play("jumpball");
    }

    public void AttachToHand(Transform ballTransform)
    {
        ballTransform.Object.MoveUnder(_characterSystem.handPoisition.Object);
        ballTransform.LocalPosition = new Vector3(0, 0.1f, 0);
    }

    /// <summary>Sends the referee to his place as soon as a state of his has ended.</summary>
    public void MoveToDestination(string animationName) => Run(MoveTotheMCPostion(animationName));

    /// <summary>For scripts: plays a state of the referee from a share of its length.</summary>
    public void SyncAnimation(string stateName, float time) => Body.Play(stateName, 0, time);

    public void OnGameStateChanged(GameState state)
    {
        isMoved = false;
        if (state.behaviour == GameBehaviour.ID.GoalIn && state.turn != recordedTurn)
        {
            Body.SetBool(Walks, false);
            recordedTurn = state.turn;
            _characterSystem.ikActive = false;
            _characterSystem.Play("cheer", Cheers);
        }
        else if (state.behaviour == GameBehaviour.ID.AttackReady)
        {
            _characterSystem.ikActive = true;
        }
    }

    /// <summary>Calls an action once, however many records it has.</summary>
    public void OnCharacterStateChanged(CharacterState state, Character character)
    {
        if (_called.GetValueOrDefault(character) == state.behaviour)
        {
            return;
        }

        _called.Remove(character);
        bool hasLine = mcu.IsDefaultTiming(state.behaviour);
        if (hasLine || (character.skill.OrNull()?.vimor?.IsVimor(state.behaviour) == true && !IsPassedOver(state)))
        {
            _called[character] = state.behaviour;
            mcu.PlaySound(hasLine ? state.behaviour.ToString() : "Vimor", Zanra.MCU.Voice.Type.Null);
        }
    }

    protected override void OnFrame()
    {
        if (_characterSystem == null || Body is not { IsInitialized: true, IsRunning: true })
        {
            return;
        }

        bool isSupporting = Body.CurrentState().IsName(Supporting);
        bool isChanging = Body.IsInTransition();
        if (Body.GetBool(Walks))
        {
            isMoved = _characterSystem.StepToward(walkDestination, (float)Clock.FixedStep);
            Body.SetBool(Walks, !isMoved);
        }
        else if (isSupporting && !isChanging && !isMoved
            && (GameManager.Current.isDuringGame || ReplayManager.isReplayingMode))
        {
            WatchShotClock();
        }

        // A miss that he was too busy for must not make him wince later.
        Body.ResetTrigger(Missed);
        if (!ball.state.goalIn && !ball.IsLooseBall() && ball.IsRimHit())
        {
            Body.SetBool(Walks, false);
            if (!isChanging)
            {
                _characterSystem.ikActive = false;
                _characterSystem.Play(Parameter.Trigger, Missed);
            }
        }

        _characterSystem.ikActive = isSupporting && (_characterSystem.ikActive || !isChanging);
    }

    /// <summary>The special moves, and parts of them, that get no call.</summary>
    private static bool IsPassedOver(CharacterState state)
        => CharacterBehaviourEx.IsAction(state.behaviour, CharacterState.ActionType.Penetration)
            || state.charanim == "backstep_quickjumpshot_passreq"
            || state.behaviour is ID.KillerPass or ID.VimorManualChipout;

    /// <summary>Twice in an attack he spurs the players on, and catches up with the ball.</summary>
    private void WatchShotClock()
    {
        float left = GameManager.Current.state.attackRemainTime;
        if (left is not ((>= 14 and <= 15) or (>= 4 and <= 5)))
        {
            return;
        }

        walkDestination.X = ball.position.X;
        mcu.PlaySoundMore(left > 5 ? "Support" : "Walk", Zanra.MCU.Voice.Type.Null, false, true);
        Body.SetFloat("rotation", walkDestination.X > Referee.Position.X ? 1 : 0);
        Body.SetBool(Walks, useMCUMoving);
    }

    private IEnumerator MoveTotheMCPostion(string animationName)
    {
        while (Body.CurrentState().IsName(animationName))
        {
            yield return Wait.FixedStep;
        }

        yield return _characterSystem.MoveTo(endPosition, isLookAt: false);
        TakePlace();
    }

    private void TakePlace()
    {
        Referee.Rotation = Angles.Along((Vector3.UnitZ - Referee.Position).YZero());
        _characterSystem.ikActive = true;
        Body.SetInteger(CharacterSystem.Errand, AtHisPlace);
    }
}
