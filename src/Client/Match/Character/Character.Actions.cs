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
    public CharacterBehaviour? currentBehaviour => _currentBehaviour;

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
    public void ClearAdditionalBehavs() => throw new NotImplementedException();

    /// <summary>Sets up every action and lets the player stand and run.</summary>
    public void InitializeCharacterBehaviours(bool bReset) => throw new NotImplementedException();

    /// <summary>
    /// Replaces the current action by the one that the state names. The argument only decides whether anything happens:
    /// <see cref="CharacterBehaviour.ID.None"/> begins the named action anew.
    /// </summary>
    public void ChangeCharacterBehavior(CharacterBehaviour.ID behaviour)
        => _currentBehaviour = GetZanraBehaviour(state.behaviour);

    /// <summary>Cancels the current action when another is about to start before its clip has ended.</summary>
    public bool CheckCancelation(CharacterBehaviour.ID behaviour) => throw new NotImplementedException();

    /// <summary>The equipped skill of an action, or an empty entry.</summary>
    public CharacterSkill.Skill GetSpecificSkill(CharacterBehaviour.ID id) => throw new NotImplementedException();
}
