using Sideline;
using Action = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// One buff that one character has: it switches a group of modifiers on and shows, until its time is up.
/// </summary>
public partial class CharacterBuff(CharacterBuff.ID id, Character character)
{
    protected readonly Character _character = character;
    protected float _elapsedTime;
    protected float _totalDuration;

    /// <summary>What it means to get the buff again. The game's own buffs all begin anew.</summary>
    protected StackType _stackType;

    protected int _stackCount;

    /// <summary>The effects and signs that end with the buff.</summary>
    private readonly List<string> _fxList = [];

    private float _remainingTime;

    /// <summary>The buffs that code names; every other row of the buff table is a buff too.</summary>
    public enum ID
    {
        None = 0,
        NonstopPassMovement = 1,
        VimorRageShot = 2,
        CoupleRun = 3,
        VimorDefenseBuff = 4,
        VimorBBoom = 7,
        VimorMovingScreen = 8,
        VimorNancyTime = 9,
        Synergy = 10,
        VimorPowerCharge = 11,
        VimorBackRollTurn = 12,
        ExDriveinLv1 = 338001,
        ExDriveinLv2 = 338002,
        ExDriveinLv3 = 338003,
        ExDriveinLv4 = 338004,
        ExDriveinLv5 = 338005,
        Max = 338006,
    }

    /// <summary>What becomes of a buff that is applied while it is active.</summary>
    public enum StackType
    {
        /// <summary>It begins anew, with everything that is seen and heard.</summary>
        None = 0,

        /// <summary>Only its time begins anew.</summary>
        Refresh = 1,

        /// <summary>The buff's duration is added to what is left of it.</summary>
        Stack = 2,
    }

    public ID identifier { get; } = id;

    /// <summary>What the buff table says of the buff, or none.</summary>
    public BuffTable.Row? Data { get; } = BuffTable.Find_index((int)id);

    /// <summary>When the buff was last applied, on the match clock.</summary>
    public float startTime { get; private set; }

    public float endTime => startTime + _totalDuration;

    public float elapsedTime => _elapsedTime;

    public float remainingTime => _remainingTime;

    public virtual bool IsFinished => _elapsedTime > 0 && _remainingTime <= 0;

    public static CharacterBuff Create(ID id, Character character) => id switch
    {
        ID.VimorPowerCharge or ID.VimorBackRollTurn => new VimorPowerChargeBuff(id, character),
        ID.VimorRageShot or ID.VimorBBoom => new VimorRageShotBuff(id, character),
        _ => new CharacterBuff(id, character),
    };

    public virtual void OnUpdate(float deltaTime)
    {
        _elapsedTime += deltaTime;
        _remainingTime = _totalDuration - _elapsedTime;
    }

    public virtual void OnBuffApplied()
    {
        if (Data is not { } row)
        {
            return;
        }

        startTime = GameTime.local;
        _totalDuration = row.duration;
        foreach (string name in Names(row.fxFileName))
        {
            _character.effect.Play(name);
            _fxList.Add(name);
        }

        foreach (string name in _character.buffSystem.IgnoreUI(row.index) ? [] : Names(row.uiFileName))
        {
            _character.effect.PlayForDuration(name, _totalDuration);
            _fxList.Add(name);
        }

        foreach (string key in Names(row.sfxKey))
        {
            Sound.Play(key, _character);
        }

        foreach (string line in Names(row.voiceFileName))
        {
            _character.sound.OrNull()?.CharacterStateSound(line);
        }

        SetMentorBehaviourBuff(true);
    }

    public virtual void OnBuffRemoved()
    {
        foreach (string name in _fxList)
        {
            _character.effect.Stop(name);
        }

        _fxList.Clear();
        SetMentorBehaviourBuff(false);
    }

    /// <summary>The buff is applied again while it is active.</summary>
    public virtual void Refresh()
    {
        switch (_stackType)
        {
            case StackType.None:
                _elapsedTime = 0;
                OnBuffApplied();
                break;
            case StackType.Refresh:
                _stackCount = 0;
                _elapsedTime = 0;
                break;
            case StackType.Stack:
                _stackCount++;
                _totalDuration += Data?.duration ?? 0;
                break;
        }
    }

    /// <summary>What the buff adds to the chance of a shot, as a fraction.</summary>
    public virtual float GetBuffValue() => 0;

    public virtual void OnCharacterAnimEvent(string evt)
    {
        // Only the buffs of a shot end with an event.
    }

    public void SetMentorBehaviourBuff(bool enable)
    {
        if (Data is { additiveEffectID: not -1 } row)
        {
            _character.helper.SetEnableBuff(row.additiveEffectID, enable);
            ApplyRunStatImmediately(row.additiveEffectID);
        }
    }

    /// <summary>Who runs takes a new pace at once, not only when he next moves his stick.</summary>
    public void ApplyRunStatImmediately(int additiveID)
    {
        if (GameModeHelper.singlePlay
            && _character.helper.GetMentorBuff(additiveID) is { } source
            && (source.ContainsMentorBehaviour(MentorBehaviour.ID.RunStat)
                || source.ContainsMentorBehaviour(MentorBehaviour.ID.RunCorrectionPrb))
            && _character.currentBehaviour?.charBehavID
                is Action.CharacterMove or Action.Dribble or Action.Postup or Action.Defstance or Action.Boxout)
        {
            _character.state.targetVelocity = _character.input.move * _character.stat.GetMovementSpeed();
            _character.NotifyStateChanged(false);
        }
    }

    public bool IsActiveAtTime(float time) => startTime <= time && time <= endTime;

    /// <summary>A buff that is renewed in every frame has empty cells, which cost nothing so.</summary>
    private static string[] Names(string cell)
        => cell.Length == 0 ? [] : cell.Split(StringUtil.CsvSeparator, StringSplitOptions.RemoveEmptyEntries);
}
