using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// The one door through which a character's actions start, whoever asks: the player, an AI, a contact or another
/// action. It also makes the actions and finds them again.
/// </summary>
public sealed partial class CharacterSkill : Component
{
    /// <summary>The actions that every character has, shared by all of them.</summary>
    public static List<int> defaultSkills = null!;

    public Character character = null!;
    public Routine? recoveryCoroutine;

    /// <summary>Told first of every action that starts here.</summary>
    public Action<CharacterBehaviour.ID>? processBehaviourDelegate;

    /// <summary>When the character last received a pass, in real time.</summary>
    public float lastTimeBallReceived;

    /// <summary>What the character's body tells of its clips; none while it has no body.</summary>
    public AnimEventHandler? animEventHandler => throw new NotImplementedException();

    public CooldownTime? cooldownTime { get; set; }

    public Vimor? vimor { get; set; }

    /// <summary>What the equipped special-move styles add, or none.</summary>
    public VimorStyleEffect? vimorStyleEffect { get; set; }

    /// <summary>The character has just caught the ball, and buttons mean something else for a moment.</summary>
    public bool hasReceiveBuff => Time.Real - lastTimeBallReceived < Define.RECEIVE_BUFF_DURATION;

    public bool isSettingDone { get; private set; }

    public List<uint> equippedPassiveSkills => character.stat.statuesEffect!.passiveBehaviourList;

    /// <summary>Starts an action if it may start now.</summary>
    /// <param name="id">The action.</param>
    /// <param name="isConfirmed">The caller has already decided: only what makes a start impossible is checked.</param>
    /// <returns>Whether it started.</returns>
    public bool ProcessZanraTransition(CharacterBehaviour.ID id, bool isConfirmed = false) => throw new NotImplementedException();

    /// <summary>Whether an action may start now. Asking for one that is cooling down alerts the player.</summary>
    public bool CanZanraBehaviour(CharacterBehaviour.ID id) => throw new NotImplementedException();

    /// <summary>Starts an action unasked.</summary>
    public void ProcessZanraBehaviour(CharacterBehaviour.ID id) => throw new NotImplementedException();

    /// <summary>Begins the action of a state that somebody else has decided.</summary>
    public void ProcessZanraStartActon(CharacterState state) => throw new NotImplementedException();

    /// <summary>The weight of an action when one of several is drawn; 0 when it may not start now.</summary>
    public float GetInvokePercent(CharacterBehaviour.ID id) => throw new NotImplementedException();

    public bool IgnoreInterceptCooldown(CharacterBehaviour.ID id)
        => id is CharacterBehaviour.ID.Intercept or CharacterBehaviour.ID.InterceptCatch;

    /// <summary>Gives the character an action; none when it has it already or nothing bears that name.</summary>
    public CharacterBehaviour? GenerateZanraBehaviour(CharacterBehaviour.ID id, uint level)
        => throw new NotImplementedException();

    public CharacterBehaviour? GenerateZanraBehaviour(uint skillID, uint level)
        => GenerateZanraBehaviour((CharacterBehaviour.ID)skillID, level);

    /// <summary>The character's action of an ID, or none.</summary>
    public CharacterBehaviour? GetZanraBehaviour(CharacterBehaviour.ID id) => character.GetZanraBehaviour(id);

    /// <summary>The character's action of a class, or none.</summary>
    public T? GetZanraBehaviour<T>()
        where T : CharacterBehaviour
        => throw new NotImplementedException();

    /// <summary>Asks the authority whether an action may go on.</summary>
    public void SendPendingBehaviourPacket(CharacterBehaviour.ID id) => throw new NotImplementedException();

    public void OnCharacterStateChanged(CharacterState state) => throw new NotImplementedException();

    public void StartCameraAnimEvent(CharacterState state) => throw new NotImplementedException();

    public void StopAllCameraAnimEvents() => throw new NotImplementedException();

    /// <summary>A routine, yet to be run, that shows the burst of speed of a drive.</summary>
    public IEnumerator StartDrivein_FX() => throw new NotImplementedException();

    public void UpdateSkillEffect(CharacterBehaviour.ID behaviourID, uint skillLevel, bool equip)
        => throw new NotImplementedException();
}
