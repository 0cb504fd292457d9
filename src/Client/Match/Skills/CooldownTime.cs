using Sideline;

namespace Zanra;

/// <summary>Keeps a character's actions waiting after they were used.</summary>
public sealed partial class CooldownTime : Component
{
    public Character? character;

    public void Initialize(Character character) => this.character = character;

    /// <summary>Binds an action to the cooldown that it starts.</summary>
    public void InitializeStructs(CharacterBehaviour.ID id)
    {
    }

    public void InitializeStructs(int index)
    {
    }

    /// <summary>Starts a cooldown.</summary>
    public void Activate(int index)
    {
    }

    /// <summary>Starts a cooldown of which so many seconds are left.</summary>
    public void ActivateByServer(int index, float remaining)
    {
    }

    /// <summary>Ends every cooldown.</summary>
    public void Deactivate()
    {
    }

    /// <summary>Whether an action must wait, and for which cooldown.</summary>
    public bool IsWaitingCooldown(CharacterBehaviour.ID id, out int waitingIndex, bool bCheckStackCount)
    {
        waitingIndex = 0;
        return false;
    }

    public bool IsWaitingCooldownByIndex(int index) => false;

    public void HandlePacket(CooldownNotice packet)
    {
    }
}
