using Sideline;

namespace Zanra;

/// <summary>What a tutorial or a training does to a character's chances, and the passive skill that it has.</summary>
public sealed partial class CharacterStatuesEffect : Component
{
    /// <summary>By how many percent points the last shot's chance was changed.</summary>
    public float effectiveProbability;

    /// <summary>What changed it.</summary>
    public Effect currentEffected;

    private DefaultMode _mode;

    public enum DefaultMode
    {
        None = 0,
        NicePass = 1,
        Winner = 2,
        Loser = 3,
        BasicTraining = 4,
        WinnerOnlyTwoPoints = 5,
    }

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

    public List<uint> passiveBehaviourList { get; } = [];

    public bool Initialize(CharacterStatistic stat, CharacterInfo characterInfo) => true;

    public bool Initialize(CharacterStatistic stat, ZanraLobby2Game.CharacterInfo characterInfo) => true;

    /// <summary>A chance in percent as the mode leaves it.</summary>
    public float ModifiedByStatuesEffect(float prop) => prop;

    public float ModifiedByStatuesEffect(float prop, bool isThreePoint) => prop;

    /// <summary>Sets the mode, for some seconds or, with 0, for good.</summary>
    public void Set(DefaultMode statEffect, float defaultTime) => _mode = statEffect;
}
