/*
 * Keeps the player's running buffs in one list, oldest first. ApplyBuff refreshes a buff that is
 * running already, or creates, starts and appends a new one; RemoveBuffAt takes one out and then
 * ends it, and the RemoveBuff overloads lead there. UpdateCharacterBuff ages them by the frame's
 * time. Here onApplied and onRemoved are raised for new buffs and single endings, not for a
 * refresh or RemoveAllBuffs.
 */
using Sideline;

namespace Zanra;

/// <content>The player's active buffs, in the order in which they came.</content>
public sealed partial class Character
{
    public readonly List<CharacterBuff> _activeBuffs = [];

    public List<CharacterBuff> activeBuffs => _activeBuffs;

    public void ApplyBuff(int index)
    {
        // Indices outside 1 to Max - 1 are dropped silently, so 0 and Max itself start nothing.
        if (index is >= 1 and < (int)CharacterBuff.ID.Max)
        {
            ApplyBuff((CharacterBuff.ID)index);
        }
    }

    /// <summary>Begins a buff, or refreshes it while it is active.</summary>
    public void ApplyBuff(CharacterBuff.ID id)
    {
        if (GetActiveBuff(id) is { } active)
        {
            active.Refresh();
            return;
        }

        CharacterBuff buff = CharacterBuff.Create(id, this);
        // A buff without data is discarded before it has started, so nothing needs undoing.
        if (buff.Data is null)
        {
            return;
        }

        // While this runs the buff is not in the list yet, so GetActiveBuff doesn't find it; the
        // listeners below do see it there.
        buff.OnBuffApplied();
        _activeBuffs.Add(buff);
        buffSystem.OrNull()?.onApplied?.Invoke(id);
    }

    public void RemoveBuff(int index) => RemoveBuff((CharacterBuff.ID)index);

    public void RemoveBuff(CharacterBuff.ID id)
    {
        for (int i = 0; i < _activeBuffs.Count; i++)
        {
            if (_activeBuffs[i].identifier == id)
            {
                RemoveBuffAt(i);
                return;
            }
        }
    }

    public void RemoveBuff(CharacterBuff? buff)
    {
        if (buff is not null)
        {
            RemoveBuff(buff.identifier);
        }
    }

    public void RemoveBuffAt(int index)
    {
        if (index < 0 || index >= _activeBuffs.Count)
        {
            return;
        }

        CharacterBuff buff = _activeBuffs[index];

        // Out of the list first: a change of pace is a new state, and that may end buffs in its turn.
        _activeBuffs.RemoveAt(index);
        buff.OnBuffRemoved();
        buffSystem.OrNull()?.onRemoved?.Invoke(buff.identifier);
    }

    /// <summary>
    /// The list is emptied before the buffs end, and the loop runs over a copy, so an ending that
    /// changes the list can't break the loop.
    /// </summary>
    public void RemoveAllBuffs()
    {
        CharacterBuff[] ended = [.. _activeBuffs];
        _activeBuffs.Clear();
        foreach (CharacterBuff buff in ended)
        {
            buff.OnBuffRemoved();
        }
    }

    public CharacterBuff? GetActiveBuff(CharacterBuff.ID id)
    {
        foreach (CharacterBuff buff in _activeBuffs)
        {
            if (buff.identifier == id)
            {
                return buff;
            }
        }

        return null;
    }

    public CharacterBuff? GetLastAppliedBuff() => _activeBuffs.Count > 0 ? _activeBuffs[^1] : null;

    public bool IsBuffActive(CharacterBuff.ID id) => GetActiveBuff(id) is not null;

    public bool IsBuffActiveAtTime(CharacterBuff.ID id, float time)
        => GetActiveBuff(id) is { } buff && buff.IsActiveAtTime(time);

    /// <summary>The first of the buffs that make a shot burn.</summary>
    public CharacterBuff? GetRageShotBuff()
    {
        foreach (CharacterBuff buff in _activeBuffs)
        {
            if (buff.identifier is CharacterBuff.ID.VimorRageShot or CharacterBuff.ID.VimorBBoom
                or CharacterBuff.ID.VimorPowerCharge or CharacterBuff.ID.VimorBackRollTurn)
            {
                return buff;
            }
        }

        return null;
    }

    /// <summary>Ages the buffs where nobody else does: elsewhere the authority ends them.</summary>
    public void UpdateCharacterBuff()
    {
        if (!GameModeHelper.decides)
        {
            return;
        }

        // Backwards, because a removal shifts what follows. One ending may take others along,
        // hence the Min: if five buffs shrink to two at i = 3, the next index is Min(3, 2) - 1 =
        // 1, still within the list.
        for (int i = _activeBuffs.Count - 1; i >= 0; i = Math.Min(i, _activeBuffs.Count) - 1)
        {
            CharacterBuff buff = _activeBuffs[i];
            buff.OnUpdate(Time.Delta);
            if (buff.IsFinished)
            {
                RemoveBuffAt(i);
            }
        }
    }
}
