using Sideline;

namespace Zanra;

/// <content>The actions that the player can perform, and the one that he performs.</content>
public sealed partial class Character
{
    /// <summary>Every action by its ID.</summary>
    public readonly Dictionary<CharacterBehaviour.ID, CharacterBehaviour> charBehavs = [];

    /// <summary>The child object that carries the actions.</summary>
    public SceneObject? fsm;

    private CharacterBehaviour? _currentBehaviour;
    private PendingBehaviour? _pendingBehaviourInTime;

    /// <summary>The action that is enabled, or none.</summary>
    public CharacterBehaviour? currentBehaviour => _currentBehaviour.OrNull();

    public PendingBehaviour pendingBehaviourInTime => _pendingBehaviourInTime ??= new PendingBehaviour();

    public CharacterBehaviour.ID[] fsmSkillList => [.. charBehavs.Keys];

    public List<CharacterSkill.Skill> skillList => skill.skillList;

    public List<int> defaultSkillList => CharacterSkill.defaultSkills;

    public List<VimorStyle> vimorStyleList => skill.equippedVimorSytles;

    public CharacterBehaviour? GetZanraBehaviour(CharacterBehaviour.ID id) => charBehavs.GetValueOrDefault(id).OrNull();

    public T? GetZanraBehaviour<T>(CharacterBehaviour.ID id)
        where T : CharacterBehaviour
        => (T?)GetZanraBehaviour(id);

    public bool IsContainZanraBehaviour(CharacterBehaviour.ID id) => charBehavs.ContainsKey(id);

    /// <summary>Registers an action; an ID that is taken keeps what it has.</summary>
    public bool AddBehaviourToCharacter(CharacterBehaviour.ID id, CharacterBehaviour behaviour)
        => charBehavs.TryAdd(id, behaviour);

    /// <summary>Takes away every action that not everybody has.</summary>
    public void ClearAdditionalBehavs()
    {
        foreach (CharacterBehaviour.ID id in fsmSkillList)
        {
            if (!CharacterSkill.defaultSkills.Contains((int)id))
            {
                RemoveBehaviour(id);
            }
        }
    }

    /// <summary>Takes away an action, if the player has it.</summary>
    public void RemoveBehaviour(CharacterBehaviour.ID id)
    {
        if (charBehavs.Remove(id, out CharacterBehaviour? behaviour))
        {
            behaviour.OnDismounted();
            behaviour.DestroyNow();
        }
    }

    /// <summary>Sets up every action and lets the player stand and run.</summary>
    public void InitializeCharacterBehaviours(bool bReset)
    {
        CooldownTime? cooldownTime = skill.cooldownTime;
        foreach ((CharacterBehaviour.ID id, CharacterBehaviour behaviour) in charBehavs)
        {
            behaviour.Initialize();
            cooldownTime?.InitializeStructs(id);
            if (bReset)
            {
                behaviour.ResetSetAnimationInventory();
            }

            bool isBasic = behaviour.charBehavID == CharacterBehaviour.ID.CharacterMove;
            if (isBasic)
            {
                _currentBehaviour = behaviour;
            }

            behaviour.Enabled = isBasic;
        }

        cooldownTime?.InitializeStructs(Define.TRAINING_FAST_COOLDOWNID);
    }

    /// <summary>
    /// Replaces the current action by the one that the state names. The argument only decides whether anything happens:
    /// <see cref="CharacterBehaviour.ID.None"/> begins the named action anew.
    /// </summary>
    public void ChangeCharacterBehavior(CharacterBehaviour.ID behaviour)
    {
        CharacterBehaviour? previous = currentBehaviour;
        if (behaviour == IDOf(previous))
        {
            return;
        }

        CharacterBehaviour? next = GetZanraBehaviour(state.behaviour);
        TypeDebug.log(
            TypeDebug.LogType.FSM, "Player ", charID, ": ", previous?.charBehavID, " becomes ", next?.charBehavID);
        if (previous is not null)
        {
            previous.Enabled = false;
            if (next is not null)
            {
                previous.onExitDelegate?.Invoke(next.charBehavID);
            }
        }

        _currentBehaviour = next;
        if (next is null)
        {
            return;
        }

        next.Enabled = true;
        next.bPlayCeremonyOnAnimEnd = false;
        next.ForgetPress();
        next.OnBegun();
        if (Object.ActiveInScene)
        {
            next.Run(next.OnEnableCoroutine());
        }
    }

    /// <summary>Cancels the current action when another is about to start before its clip has ended.</summary>
    public bool CheckCancelation(CharacterBehaviour.ID behaviour)
    {
        CharacterBehaviour.ID current = IDOf(currentBehaviour);
        if (behaviour == current || animator.animEnd)
        {
            return false;
        }

        OnCancelation();
        Hud?.plays.skillName?.Stop(charID, current);
        return true;
    }

    /// <summary>The equipped skill of an action, or an empty entry.</summary>
    public CharacterSkill.Skill GetSpecificSkill(CharacterBehaviour.ID id)
    {
        CharacterSkill.Skill found = default;
        foreach (CharacterSkill.Skill each in skillList ?? [])
        {
            if (each.id == (uint)id)
            {
                found = each;
            }
        }

        return found;
    }

    private static CharacterBehaviour.ID IDOf(CharacterBehaviour? behaviour)
        => behaviour?.charBehavID ?? CharacterBehaviour.ID.None;
}
