namespace Zanra;

/// <summary>
/// Finds the collision reactor of an action by name: that of <c>Drivein</c> is <c>DriveinCollider</c>.
/// </summary>
public static class FSMColliderFactory
{
    public static Type? GetFSMColliderType(CharacterBehaviour behaviour)
        => ActionClasses<FSMCollider>.Find($"{behaviour.charBehavID}Collider");

    public static FSMCollider? Create(CharacterBehaviour behaviour, Character character)
    {
        if (GetFSMColliderType(behaviour) is not { } type)
        {
            return null;
        }

        FSMCollider collider = (FSMCollider)Activator.CreateInstance(type)!;
        collider.Initialize(behaviour, type, character);
        return collider;
    }
}
