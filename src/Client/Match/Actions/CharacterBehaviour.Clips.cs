namespace Zanra;

/// <content>What an action can ask about the animations of its character's body shape.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>An event of an animation, or none.</summary>
    public CharacterAnimation.Event? AnimEvent(string animName, string evtName)
        => CharacterAnimation.Find(table.bodyShape, animName)?.FindEvent(evtName);

    /// <summary>An event of the animation that the state names, or none.</summary>
    public CharacterAnimation.Event? CurAnimEvent(string evtName) => currentAnimation?.FindEvent(evtName);

    /// <summary>Seconds from an animation's start to an event, 0 without one.</summary>
    public float AnimEventTime(string animName, string evtName) => AnimEvent(animName, evtName)?.time ?? 0;

    /// <inheritdoc cref="AnimEventTime"/>
    public float CurrAnimEventTime(string evtName) => CurAnimEvent(evtName)?.time ?? 0;

    /// <summary>An animation's length in seconds, 0 when it has none.</summary>
    public float GetAnimLength(string animName)
        => CharacterAnimation.Find(table.bodyShape, animName)?.clip?.Length ?? 0;
}
