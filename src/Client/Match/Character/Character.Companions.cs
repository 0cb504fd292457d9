/*
 * Gives the rest of the class its way to the components and table rows that belong to the player.
 * Most getters go through Companion, which looks a component up on first use and again once it is
 * destroyed. Input and stat differ: they are made when first asked for.
 */
using Sideline;

namespace Zanra;

/// <content>The components that make up a player, found once and kept.</content>
public sealed partial class Character
{
    private CharacterInput? _input;
    private CharacterSkill? _skill;
    private CharacterStatistic? _stat;
    private CharacterHelper? _helper;
    private Buff? _buffSystem;
    private CharacterAnimator? _animator;
    private CharacterPosition? _positioner;
    private CharacterSound? _sound;
    private CharacterEffect? _effect;
    private DeepLearningAIController? _deepLearningAIController;
    private UserControl? _userControl;
    private AIControl? _aiControl;
    private AIBehaviourControl? _aiBehaviourControl;
    private CharacterTable.Row? _table;
    private CharSetTable.Row? _charSet;

    /// <summary>What the user or the AI wants the character to do; created on first use.</summary>
    public CharacterInput input
    {
        get
        {
            if (_input == null)
            {
                _input = Object.Add<CharacterInput>();
                // The field is set before this call, so reading input during the set-up returns
                // this component instead of adding a second one.
                _input.Initialize(this);
            }

            return _input;
        }
    }

    public CharacterSkill skill => Companion(ref _skill);

    public CharacterHelper helper => Companion(ref _helper);

    public Buff buffSystem => Companion(ref _buffSystem);

    public CharacterEffect effect => Companion(ref _effect);

    public CharacterAnimator animator => Companion(ref _animator);

    public CharacterPosition positioner => Companion(ref _positioner);

    public CharacterSound sound => Companion(ref _sound);

    public UserControl userControl => Companion(ref _userControl);

    public AIControl aiControl => Companion(ref _aiControl);

    public AIBehaviourControl aiBehaviourControl => Companion(ref _aiBehaviourControl);

    public DeepLearningAIController deepLearningAIController => Companion(ref _deepLearningAIController);

    public CardEffectController? cardEffectController { get; set; }

    /// <summary>
    /// Initialize also fills this field only while it is empty, so a read before it settles which
    /// constructor is used.
    /// </summary>
    public CharacterStatistic stat => _stat ??= new CharacterStatistic(this);

    /// <summary>The player's row of the character table.</summary>
    public CharacterTable.Row? table => _table ??= CharacterTable.Find_id(modelIndex);

    /// <summary>
    /// Without a table row the search is for ID 0. A search that finds nothing is repeated on the
    /// next read; a row once found is kept, even if modelIndex changes.
    /// </summary>
    public CharSetTable.Row? charSet => _charSet ??= CharSetTable.Find_charID(table?.characterid ?? 0);

    /// <summary>Absent companions are looked for again: tests and trainings build players of fewer parts.</summary>
    private T Companion<T>(ref T? companion)
        where T : Component
    {
        if (companion is null || companion.IsDestroyed)
        {
            companion = Get<T>();
        }

        // May be null in spite of the type when the player lacks the component, so callers that
        // can meet such a player check first.
        return companion!;
    }
}
