using Sideline;

namespace Zanra;

/// <summary>
/// Keeps a character's actions waiting after they were used. A cooldown starts when one of its actions begins or ends,
/// and ends with its time, with a state that the tables name, or when the authority says so. Slow
/// motion doesn't lengthen its times.
/// </summary>
public sealed partial class CooldownTime : Component
{
    public Character? character;

    /// <summary>For whoever changes a button otherwise; nothing here does.</summary>
    public Action<bool, CooldownTimeStruct?, CooldownTaskStruct>? onButtonChanged;

    /// <summary>The cooldowns that the character can have.</summary>
    public readonly Dictionary<int, CooldownTimeStruct> cooldownTimeDictionary = [];

    /// <summary>Which cooldown an action starts.</summary>
    public readonly Dictionary<CharacterBehaviour.ID, CooldownTimeBinderStruct> cooldownTimeBinderDictionray = [];

    private readonly Dictionary<CharacterBehaviour.ID, List<int>> resetCharacterBehaviourDictionary = [];
    private readonly Dictionary<BallBehaviour.ID, List<int>> resetBallBehaviourDictionary = [];
    private readonly Dictionary<GameBehaviour.ID, List<int>> resetGameBehaviourDictionary = [];

    /// <summary>Told of a cooldown on a button that it disables, and of its end.</summary>
    public event Action<uint, UIControlButton.ID, UIControlButton.State, CooldownTaskStruct>? onButtonAdded;

    public event Action<uint, UIControlButton.ID, UIControlButton.State, CooldownTaskStruct>? onButtonRemoved;

    /// <summary>Told of everything that begins to wait, and of its end.</summary>
    public event Action<CooldownTaskStruct>? onScheduleAdded;

    public event Action<CooldownTaskStruct>? onScheduleRemoved;

    /// <summary>Told of an action that was wanted and has to wait.</summary>
    public event Action<CharacterBehaviour.ID>? onWaitingCooldown;

    /// <summary>Whether cooldowns run out here: in single play, and also on a match server.</summary>
    public bool isSinglePlayer => GameModeHelper.decides;

    private static float Now => (float)Time.Played;

    /// <summary>Replays show what happened; nothing starts, waits or ends in them.</summary>
    private static bool IsReplay => ReplayManager.isHighlightMode || ReplayManager.isReplayingMode;

    public void Initialize(Character? character)
    {
        this.character = character;
        Enabled = character != null;
        if (character == null || !IsLedHere(character))
        {
            return;
        }

        character.stateChangedDelegate += OnCharacterStateChanged;
        if (Ball.Instance is { } ball)
        {
            ball.stateChangedDelegate += OnBallStateChanged;
        }

        if (GameManager.Instance is { } match)
        {
            match.stateChangedDelegate += OnGameStateChanged;
        }
    }

    /// <summary>Binds an action to the cooldown that it starts.</summary>
    public void InitializeStructs(CharacterBehaviour.ID id)
    {
        if (!Enabled || CooldownTimeBinderTable.Find_characterBehaviourID((int)id) is not { } row)
        {
            return;
        }

        // A training takes actions away and makes them again.
        if (!row.startFromScratch && character!.GetZanraBehaviour(id) is { } action)
        {
            action.onExitDelegate -= OnCharacterStateExit;
            action.onExitDelegate += OnCharacterStateExit;
        }

        if (cooldownTimeBinderDictionray.TryAdd(id, new CooldownTimeBinderStruct(row.index, row.startFromScratch)))
        {
            InitializeStructs(row.index);
        }
    }

    /// <summary>Reads a cooldown from the tables.</summary>
    public void InitializeStructs(int index)
    {
        if (cooldownTimeDictionary.ContainsKey(index) || CooldownTimeTable.Find_index(index) is not { } row)
        {
            return;
        }

        CooldownTimeStruct cooldown = new(row);
        PrepareTasks(cooldown);
        Register(resetCharacterBehaviourDictionary, cooldown.resetCharacterBehaviourList, index);
        Register(resetBallBehaviourDictionary, cooldown.resetBallBehaviourList, index);
        Register(resetGameBehaviourDictionary, cooldown.resetGameBehaviourList, index);
        cooldownTimeDictionary.Add(index, cooldown);
    }

    /// <summary>Seconds for which an action rests once it has been done.</summary>
    public float GetCooldown(CharacterBehaviour.ID id)
        => cooldownTimeBinderDictionray.TryGetValue(id, out CooldownTimeBinderStruct binder)
            && cooldownTimeDictionary.TryGetValue(binder.index, out CooldownTimeStruct? cooldown)
                ? CorrectCooldownTime(cooldown.mentorBehaviourList, cooldown.cooldownTime)
                : 0;

    /// <summary>The authority ends cooldowns.</summary>
    public void HandlePacket(CooldownNotice packet)
    {
        foreach (int index in packet.endIndex)
        {
            Show("CooldownTaskPacket", index, Now);
            RemoveSchedule(index);
        }
    }

    /// <summary>Ends every cooldown.</summary>
    public void Deactivate()
    {
        foreach (int index in cooldownTimeDictionary.Keys)
        {
            RemoveSchedule(index);
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed()
    {
        if (character.OrNull() is { } owner)
        {
            owner.stateChangedDelegate -= OnCharacterStateChanged;
        }

        if (Ball.Instance is { } ball)
        {
            ball.stateChangedDelegate -= OnBallStateChanged;
        }

        if (GameManager.Instance is { } match)
        {
            match.stateChangedDelegate -= OnGameStateChanged;
        }
    }

    private static bool IsLedHere(Character character)
        => character.server || GameModeHelper.isMatchServer
            || (GameModeHelper.isTeamControl
                && character.charType is CharacterType.USER_ORIGINAL or CharacterType.AI_ORIGINAL);

    private static void Register<T>(Dictionary<T, List<int>> indexes, T[] ids, int index)
        where T : notnull
    {
        foreach (T id in ids)
        {
            if (!indexes.TryGetValue(id, out List<int>? ended))
            {
                ended = [];
                indexes.Add(id, ended);
            }

            ended.Add(index);
        }
    }
}
