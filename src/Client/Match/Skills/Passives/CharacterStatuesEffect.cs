using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>What a tutorial or a training does to a character's chances, and the passive skill that it has.</summary>
public sealed class CharacterStatuesEffect : Component
{
    /// <summary>The passive skill of a character that has learned none.</summary>
    private const uint CommonPassive = 20000;

    /// <summary>By how many percent points the last shot's chance was changed.</summary>
    public float effectiveProbability;

    /// <summary>The effect that changed the last shot's chance.</summary>
    public Effect currentEffected;

    /// <summary>Nothing has changed the last shot's chance but the fakes before it.</summary>
    public bool paysForFake;

    private readonly Dictionary<PassiveBehaviour.ID, PassiveBehaviour> passives = [];

    /// <summary>The highest passive skill so far; it stays the character's when it is offered lower ones.</summary>
    private uint _resultCharacterInfo;

    private DefaultMode _mode;
    private CharacterStatistic _stat = null!;

    /// <summary>A rule for the character's chances.</summary>
    public enum DefaultMode
    {
        None = 0,
        NicePass = 1,
        Winner = 2,
        Loser = 3,
        BasicTraining = 4,
        WinnerOnlyTwoPoints = 5,
    }

    /// <summary>What can change the chance of a shot.</summary>
    public enum Effect
    {
        None = 0,
        SkillLevelUp = 1,
        NicePass = 2,
        WideOpen = 3,
        Expose = 4,
        VimorRageShot = 5,
    }

    public DefaultMode mode
    {
        set => _mode = value;
    }

    /// <summary>Every passive skill that the character has been given.</summary>
    public List<uint> passiveBehaviourList { get; } = [];

    public bool Initialize(CharacterStatistic stat, CharacterInfo characterInfo)
        => Initialize(stat, characterInfo.passives);

    public bool Initialize(CharacterStatistic stat, ZanraLobby2Game.CharacterInfo characterInfo)
        => Initialize(stat, characterInfo.passives ??= []);

    /// <summary>Gives the character the highest of its passive skills.</summary>
    public void SetPassiveSkill(List<uint>? passives)
    {
        passives ??= [];
        if (passives.Count == 0)
        {
            passives.Add(CommonPassive);
        }

        foreach (uint id in passives)
        {
            _resultCharacterInfo = Math.Max(_resultCharacterInfo, id);
        }

        GeneratePassiveBehaviour(_resultCharacterInfo);
    }

    public void Add(List<uint>? passives) => passiveBehaviourList.AddRange(passives ?? []);

    public void ResetPassiveSkill(List<uint>? passives)
    {
        this.passives.Clear();
        SetPassiveSkill(passives);
    }

    public PassiveBehaviour? GeneratePassiveBehaviour(uint passiveID)
        => SkillPassiveTable.Find_id((int)passiveID) is { } row
            && Enum.TryParse(row.type, true, out PassiveBehaviour.ID id)
            ? GeneratePassiveBehaviour(id, row)
            : null;

    /// <summary>Gives the character a passive skill of a kind that it has none of yet.</summary>
    public PassiveBehaviour? GeneratePassiveBehaviour(PassiveBehaviour.ID id, SkillPassiveTable.Row table)
    {
        if (passives.ContainsKey(id) || ActionClasses<PassiveBehaviour>.Find(id.ToString()) is not { } type)
        {
            return null;
        }

        PassiveBehaviour passive = (PassiveBehaviour)Activator.CreateInstance(type)!;
        if (!passive.Initialize(table))
        {
            return null;
        }

        passives.Add(id, passive);
        return passive;
    }

    public PassiveBehaviour? GetPassiveBehaviour(PassiveBehaviour.ID id) => passives.GetValueOrDefault(id);

    /// <summary>A chance in percent as the mode leaves it.</summary>
    public float ModifiedByStatuesEffect(float prop) => _mode switch
    {
        DefaultMode.Winner => 100,
        DefaultMode.Loser => 0,
        DefaultMode.BasicTraining => 40,
        DefaultMode.NicePass => prop + _stat.global.nicepassInvoke,
        _ => prop,
    };

    public float ModifiedByStatuesEffect(float prop, bool isThreePoint)
        => _mode != DefaultMode.WinnerOnlyTwoPoints ? ModifiedByStatuesEffect(prop) : isThreePoint ? prop : 100;

    /// <summary>
    /// Sets the mode, for some seconds or, with 0, for good. An earlier call's seconds go on counting.
    /// </summary>
    public void Set(DefaultMode statEffect, float defaultTime)
    {
        _mode = statEffect;
        if (defaultTime != 0)
        {
            Run(ResetAfter(defaultTime));
        }
    }

    private bool Initialize(CharacterStatistic stat, List<uint> passives)
    {
        _stat = stat;
        SetPassiveSkill(passives);
        Add(passives);
        return true;
    }

    private IEnumerator ResetAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        _mode = DefaultMode.None;
    }
}
