using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// The one door through which a character's actions start, whoever asks: the player, an AI, a contact or another
/// action. It also makes the actions and finds them again.
/// </summary>
public sealed partial class CharacterSkill : Component
{
    /// <summary>Seconds into a drive at which its burst of speed shows.</summary>
    private const float DriveinEffectDelay = 0.15f;

    [SetByCode] public Character character = null!;
    public Routine? recoveryCoroutine;

    /// <summary>Told first of every action that starts here.</summary>
    public Action<CharacterBehaviour.ID>? processBehaviourDelegate;

    /// <summary>When the character last received a pass, in played time.</summary>
    public float lastTimeBallReceived;

    /// <summary>What the settings say of debug logs, for scripts.</summary>
    public bool openDebugLog;

    private AnimEventHandler? _animEventHandler;

    /// <summary>What the character's body tells of its clips; none while it has no body.</summary>
    public AnimEventHandler? animEventHandler
    {
        get
        {
            if (_animEventHandler == null)
            {
                _animEventHandler = character.model.OrNull()?.Get<AnimEventHandler>();
            }

            return _animEventHandler;
        }
    }

    public CooldownTime? cooldownTime { get => field.OrNull(); set; }

    public Vimor? vimor { get => field.OrNull(); set; }

    /// <summary>What the equipped special-move styles add, or none.</summary>
    public VimorStyleEffect? vimorStyleEffect { get; set; }

    /// <summary>The character has just caught the ball, and buttons mean something else for a moment.</summary>
    public bool hasReceiveBuff => Time.Played - lastTimeBallReceived < Define.RECEIVE_BUFF_DURATION;

    /// <summary>The character has all its actions.</summary>
    public bool isSettingDone { get; private set; }

    public List<uint> equippedPassiveSkills => character.stat.statuesEffect.passiveBehaviourList;

    /// <summary>Asks the authority whether an action may go on.</summary>
    public void SendPendingBehaviourPacket(CharacterBehaviour.ID id)
    {
        PendingActionPacket packet = new()
        {
            turn = character.state.turn,
            senderCharID = character.charID,
            behaviour = id,
        };
        if (GameModeHelper.singlePlay)
        {
            CharacterManager.Current.HandlePendingBehaviourPacket(character.charID, character.server, packet);
        }
        else
        {
            Messenger.Send(Message.Channel.CHARACTER_CLIENT(character.userOrSelf.charID), packet);
        }
    }

    /// <summary>Lets the ball's effects and the camera answer to what the character does now.</summary>
    public void OnCharacterStateChanged(CharacterState state)
    {
        if (!isSettingDone)
        {
            return;
        }

        character.m_OldBehaviorID = state.behaviour;
        if (Ball.Instance is { } ball)
        {
            ball.ballEffectController?.OnCharacterStateChanged(character, state);
            ball.m_ballTrail?.OnCharacterStateChanged(state.behaviour);
        }

        StartCameraAnimEvent(state);
    }

    /// <summary>Plans what the camera does during the state's clip.</summary>
    public void StartCameraAnimEvent(CharacterState state)
    {
        if (!ReplayManager.isHighlightMode
            && animEventHandler is { } handler
            && handler.IsCamViewTarget(character)
            && GameManager.Current.state.behaviour != GameBehaviour.ID.AttackReady
            && !string.IsNullOrEmpty(state.charanim))
        {
            handler.PendingCameraEvents(CharacterAnimation.Find(character.table!.bodyShape, state.charanim));
        }
    }

    public void StopAllCameraAnimEvents() => animEventHandler?.StopAllPendingCameraEvents();

    /// <summary>A routine, yet to be run, that shows the burst of speed of a drive.</summary>
    public IEnumerator StartDrivein_FX()
    {
        yield return Wait.Seconds(DriveinEffectDelay);
        character.effect.Play("fx_drivein");
    }

    /// <summary>Skill training: the trained skill's bonus comes and goes with it.</summary>
    public void UpdateSkillEffect(CharacterBehaviour.ID behaviourID, uint skillLevel, bool equip)
    {
        if (!GameModeHelper.isTraining)
        {
            return;
        }

        if (equip)
        {
            character.helper.CreateSkillUp((int)behaviourID, (int)skillLevel);
        }
        else
        {
            character.helper.ClearSkillUp((int)behaviourID, (int)skillLevel);
        }
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        character = Get<Character>()!;
        cooldownTime = Get<CooldownTime>();
        vimor = Get<Vimor>();
        openDebugLog = GlobalConfigureManager.OPEN_DEBUG_LOG;
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        recoveryCoroutine?.Stop();
        recoveryCoroutine = null;
    }
}
