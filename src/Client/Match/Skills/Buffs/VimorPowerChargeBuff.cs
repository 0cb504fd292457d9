namespace Zanra;

/// <summary>Helps the next shot by a fixed amount, and ends when that shot leaves.</summary>
public sealed class VimorPowerChargeBuff(CharacterBuff.ID id, Character character) : VimorRageShotBuff(id, character)
{
    public override float GetBuffValue() => Variables is [float value, ..] ? value : 0;
}
