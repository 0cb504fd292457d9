using System.Numerics;
using System.Reflection;

namespace Zanra;

/// <summary>
/// What an action does about contacts, by what the other character is doing: a subclass declares public operations such
/// as <c>StealOnCharacterCollision(Character other)</c>. What it doesn't declare is ignored.
/// </summary>
public abstract class FSMCollider
{
    public CharacterBehaviour behaviour = null!;
    public Character character = null!;
    public Type type = null!;

    /// <summary>The operations looked up so far, also those that do not exist.</summary>
    public readonly Dictionary<string, MethodInfo?> generatedMap = [];

    public enum Event
    {
        None = 0,
        OnCharacterCollision = 1,
        OnPredictCharacterCollision = 2,
        OnCharacterPushed = 3,
    }

    public Ball ball => Ball.Current;

    public Sideline.Transform rim => Stage.Current.rim;

    public virtual bool Initialize(CharacterBehaviour behaviour, Type type, Character character)
    {
        this.behaviour = behaviour;
        this.type = type;
        this.character = character;
        return true;
    }

    public void OnCharacterCollision(Character other) => Dispatch(Event.OnCharacterCollision, other);

    public void OnPredictCharacterCollision(Character other) => Dispatch(Event.OnPredictCharacterCollision, other);

    public bool OnCharacterPushed(Character other, Vector3 offset) => Dispatch(Event.OnCharacterPushed, other) is true;

    /// <summary>The operation for an event caused by a character in an action, or none.</summary>
    public MethodInfo? GetMethodInfoByName(CharacterBehaviour.ID id, Event eventName)
    {
        string name = $"{id}{eventName}";
        if (!generatedMap.TryGetValue(name, out MethodInfo? handler))
        {
            handler = type.GetMethod(name);
            generatedMap.Add(name, handler);
        }

        return handler;
    }

    private object? Dispatch(Event eventName, Character other)
        => other.currentBehaviour == null
            ? null
            : GetMethodInfoByName(other.currentBehaviour.charBehavID, eventName)?.Invoke(this, [other]);
}
