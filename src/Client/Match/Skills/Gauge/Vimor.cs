using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// The gauge that pays for a character's special moves, which the code calls Vimor moves. In single play it fills and
/// pays by itself; online it shows what the match server counts.
/// </summary>
public partial class Vimor : Component
{
    public const float MINIMUM = 0;

    /// <summary>The rule that makes a move of two the active one for as long as it could start.</summary>
    public const string COUPLE_FUNC = "COUPLE_FUNC";

    /// <summary>The special move that the button would start; a row of zeros for who has none.</summary>
    public Table current;

    /// <summary>The character has begun one of his special moves.</summary>
    public System.Action? onVimorEnable;

    /// <summary>The character has left one of his special moves.</summary>
    public System.Action? onVimorDisable;

    /// <summary>Another move is the active one; told which it was before.</summary>
    public Action<ID>? onVimorChanged;

    private readonly List<Table> tables = [];

    /// <summary>The moves that each rule may make active, by the rule's name.</summary>
    private readonly Dictionary<string, List<ID>> controllerDictionary = [];

    private Character? _character;

    /// <summary>The special move that the character begins every match with.</summary>
    public Table original { get; private set; }

    /// <summary>The character's special moves.</summary>
    public List<ID> member { get; } = [];

    public bool isInitialized { get; private set; }

    private static Ball ball => Ball.Current;

    private Character character => _character ??= Get<Character>()!;

    /// <summary>
    /// Reads the character's moves and rates. It may run again, and leaves the gauge as full as it is.
    /// </summary>
    public void Initialize(Character? owner)
    {
        if (owner?.table is not { } model)
        {
            return;
        }

        Listen(false);
        _character = owner;
        Listen(true);
        maximum = owner.charSet?.maxVimorGauge ?? 0;
        recoverDefaultStat = owner.charSet?.vimorRecoverDefault ?? 0;
        member.Clear();
        tables.Clear();
        foreach (VimorTable.Row row in VimorTable.FindAll_characterID(model.characterid))
        {
            member.Add((ID)row.charBehavID);
            tables.Add(new Table(row));
            PrepareGoalInEffect((ID)row.charBehavID);
        }

        current = original = tables.FirstOrDefault();
        InitializeController(model.characterid);
        ReadGains(model.basicStat);
        isInitialized = true;
    }

    /// <summary>Lets the gauge know when a special move is left.</summary>
    public void SetDelegate(ID id)
    {
        if (character.GetZanraBehaviour(id) is { } action)
        {
            action.onExitDelegate -= OnCharacterStateExit;
            action.onExitDelegate += OnCharacterStateExit;
        }
    }

    /// <summary>Whether an action is one of this character's special moves. Three are not while they wind up.</summary>
    public bool IsVimor(ID id)
        => member.Contains(id)
            && !(id is ID.BackstepJumpShot or ID.TurnAroundIn or ID.VimorDashSteal
                && character.state.actionmode == CharacterState.ActionMode.Prepare);

    /// <summary>Whether no match ever lets the character begin one of his special moves: he can only train it.</summary>
    public bool IsOnlyTrained(ID id)
        => member.Contains(id) && id != original.charBehavID
            && !controllerDictionary.Values.Any(moves => moves.Contains(id));

    /// <summary>Makes one of the character's special moves the active one.</summary>
    public void Change(ID id)
    {
        if (IsVimor(id))
        {
            Activate(tables[member.IndexOf(id)]);
        }
    }

    /// <summary>
    /// Makes a move of two the active one while it could start, and the first move at all other times.
    /// </summary>
    [Overload(0)]
    public void Change()
    {
        if (!controllerDictionary.TryGetValue(COUPLE_FUNC, out List<ID>? moves))
        {
            return;
        }

        if (character.GetZanraBehaviour(ID.VimorCoupleLiftDunk)?.CanBehaviour() != true)
        {
            if (current != original)
            {
                Activate(original);
            }

            return;
        }

        foreach (Table row in tables)
        {
            if (row.charBehavID != current.charBehavID && moves.Contains(row.charBehavID))
            {
                Activate(row);
                return;
            }
        }
    }

    protected override void OnFrame()
    {
        if (isInitialized)
        {
            Change();
            Ready();
            Recharge();
            SetActiveVimorAlarm();
            Cheat();
        }
    }

    protected override void OnDestroyed() => Listen(false);

    private void Listen(bool listens)
    {
        if (_character is null || GameManager.Instance is not { } match || Ball.Instance is not { } matchBall)
        {
            return;
        }

        _character.stateChangedDelegate -= OnCharacterStateChanged;
        _character.userDelegate -= OnUserChanged;
        match.stateChangedDelegate -= OnGameStateChanged;
        matchBall.stateChangedDelegate -= OnBallStateChanged;
        if (listens)
        {
            _character.stateChangedDelegate += OnCharacterStateChanged;
            _character.userDelegate += OnUserChanged;
            match.stateChangedDelegate += OnGameStateChanged;
            matchBall.stateChangedDelegate += OnBallStateChanged;
        }
    }

    private void InitializeController(int characterID)
    {
        controllerDictionary.Clear();
        foreach (VimorControlTable.Row row in VimorControlTable.FindAll_characterID(characterID))
        {
            controllerDictionary.TryAdd(row.triggerFunction, []);
            controllerDictionary[row.triggerFunction].Add((ID)row.charBehavID);
        }
    }

    private void PrepareGoalInEffect(ID id)
    {
        List<VimorEffectTable.Row> rows = VimorEffectTable.FindAll_charBehavID((int)id);
        VimorEffectTable.Row? effect = rows.Find(row => row.characterID == character.modelIndex)
            ?? rows.Find(row => row.characterID == 0);
        if (!string.IsNullOrEmpty(effect?.goalInFxFileName))
        {
            Stage.Instance?.InitializeGoalInEffect(id, effect.goalInFxFileName);
        }
    }

    private void Activate(Table row)
    {
        ID previous = current.charBehavID;
        current = row;
        onVimorChanged?.Invoke(previous);
        SetActiveVimorZone(true);
    }

    private void OnCharacterStateChanged(CharacterState state)
    {
        if (IsVimor(state.behaviour))
        {
            onVimorEnable?.Invoke();
        }
    }

    private void OnCharacterStateExit(ID nextBehaviour)
    {
        if (character.currentBehaviour is { } left && IsVimor(left.charBehavID))
        {
            onVimorDisable?.Invoke();
        }
    }

    private void OnGameStateChanged(GameState state) => SetActiveVimorZone(true);

    private void OnBallStateChanged(BallState state) => SetActiveVimorZone(true);

    /// <summary>One special move of the character.</summary>
    /// <param name="charBehavID">The action that it is.</param>
    /// <param name="consumption">How much of the gauge one use costs.</param>
    /// <param name="restoration">The share of the cost that comes back when the move turns into a pass.</param>
    /// <param name="zone">The part of the floor that shows where it can be played; 0 for none.</param>
    /// <param name="useOwnBall">That part shows only to who holds the ball.</param>
    /// <param name="useBallClear">It can be played while the ball is being cleared.</param>
    public readonly record struct Table(
        ID charBehavID, float consumption, float restoration, int zone, bool useOwnBall, bool useBallClear)
    {
        public Table(VimorTable.Row row)
            : this((ID)row.charBehavID, row.consumption, row.restoreValue, row.zone, row.requireBall,
                row.canUseInBallClear)
        {
        }

        public bool hasZone => zone > 0;
    }
}
