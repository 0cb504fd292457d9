namespace Zanra;

/// <content>The player's active buffs, in the order in which they came.</content>
public sealed partial class Character
{
    public readonly List<CharacterBuff> _activeBuffs = [];

    public List<CharacterBuff> activeBuffs => _activeBuffs;

    public void ApplyBuff(int index) => throw new NotImplementedException();

    public void ApplyBuff(CharacterBuff.ID id) => throw new NotImplementedException();

    public void RemoveBuff(int index) => RemoveBuff((CharacterBuff.ID)index);

    public void RemoveBuff(CharacterBuff.ID id) => throw new NotImplementedException();

    public void RemoveBuff(CharacterBuff? buff) => throw new NotImplementedException();

    public void RemoveBuffAt(int index) => throw new NotImplementedException();

    public void RemoveAllBuffs() => throw new NotImplementedException();

    public CharacterBuff? GetActiveBuff(CharacterBuff.ID id) => throw new NotImplementedException();

    public CharacterBuff? GetLastAppliedBuff() => throw new NotImplementedException();

    public bool IsBuffActive(CharacterBuff.ID id) => throw new NotImplementedException();

    public bool IsBuffActiveAtTime(CharacterBuff.ID id, float time) => throw new NotImplementedException();

    public CharacterBuff? GetRageShotBuff() => throw new NotImplementedException();

    public void UpdateCharacterBuff() => throw new NotImplementedException();
}
