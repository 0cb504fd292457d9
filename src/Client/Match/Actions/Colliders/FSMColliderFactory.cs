namespace Zanra;

/// <summary>Finds the collision reactor of an action by name: that of <c>Drivein</c> is <c>DriveinCollider</c>.</summary>
public static class FSMColliderFactory
{
    public static Type? GetFSMColliderType(CharacterBehaviour behaviour)
        => typeof(FSMCollider).Assembly.GetType($"Zanra.{behaviour.charBehavID}Collider", false, ignoreCase: true);

    public static FSMCollider? Create(CharacterBehaviour behaviour, Character character)
    {
        Type? type = GetFSMColliderType(behaviour);
        if (type is null)
        {
            return null;
        }

        FSMCollider collider = (FSMCollider)Activator.CreateInstance(type)!;
        collider.Initialize(behaviour, type, character);
        return collider;
    }
}
