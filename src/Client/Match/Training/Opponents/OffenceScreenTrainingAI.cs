using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Shoots at once, and stands in the user's way to the miss.</summary>
public sealed class OffenceScreenTrainingAI(ID behaviour) : ShootTrainingAI(behaviour)
{
    public override void Update()
    {
        base.Update();
        if (ball.IsLooseBall() && ball.lastOwner == character && character.state.behaviour != ID.OffenceScreen)
        {
            character.state.yaw = VectorEx.Yaw(user.position - character.position);
            Force(ID.OffenceScreen);
        }
    }
}
