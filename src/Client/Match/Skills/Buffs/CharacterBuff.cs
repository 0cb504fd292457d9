namespace Zanra;

/// <summary>A change of a character's abilities for a while.</summary>
[StandIn("There are no buffs to make.")]
public partial class CharacterBuff
{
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

    public ID identifier { get; protected init; }

    /// <summary>What the buff table says of it, or none.</summary>
    public BuffTable.Row? Data { get; protected init; }

    public float startTime { get; protected set; }

    public float endTime { get; protected set; }

    public virtual bool IsFinished => true;

    /// <summary>Makes a buff; none for one that nobody has built.</summary>
    public static CharacterBuff? Create(ID id, Character character) => null;

    public virtual void OnBuffApplied()
    {
    }

    public virtual void OnBuffRemoved()
    {
    }

    public virtual void Refresh()
    {
    }

    public virtual void OnUpdate(float deltaTime)
    {
    }

    /// <summary>What the buff adds to a chance.</summary>
    public virtual float GetBuffValue() => 0;

    public virtual void OnCharacterAnimEvent(string evt)
    {
    }
}
