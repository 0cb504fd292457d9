namespace Zanra;

/// <summary>
/// For scripts: a driver picks the ball up when he meets an opponent who reaches in, lies on the floor or is in the air.
/// The drive itself doesn't ask, or it would end at the very moment in which it gets past.
/// </summary>
public sealed class DriveinCollider : FSMCollider
{
    public void StealOnCharacterCollision(Character other) => StopAt(other);

    public void FalldownOnCharacterCollision(Character other) => StopAt(other);

    public void ShotBlockOnCharacterCollision(Character other) => StopAt(other);

    public void DefstanceOnCharacterCollision(Character other)
    {
        // The driver's movement settles this contact.
    }

    public void CharacterMoveOnCharacterCollision(Character other)
    {
        // The driver's movement settles this contact.
    }

    private void StopAt(Character other)
    {
        if (character.server && other.team != character.team)
        {
            character.skill.ProcessZanraTransition(CharacterBehaviour.ID.Keep);
        }
    }
}
