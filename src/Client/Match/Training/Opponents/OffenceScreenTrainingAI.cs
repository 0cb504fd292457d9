using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Shoots at once, and stands in the user's way to the miss.</summary>
public sealed class OffenceScreenTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private State state;

    public enum State
    {
        None = 0,
        Dribble = 1,
        Shoot = 2,
        Pick = 3,
        Screen = 4,
    }

    public override void Update()
    {
        if (hasBall)
        {
            if (state != State.Shoot && Force(ID.Shoot))
            {
                state = State.Shoot;
            }
        }
        else if (ball.IsLooseBall() || ball.state.behaviour == BallBehaviour.ID.PHYSICS)
        {
            Screen();
        }
    }

    public override void AT_Behaviour()
    {
        if (!hasBall)
        {
            return;
        }

        base.AT_Behaviour();
        FixFlight();
        if (Force(ID.Shoot))
        {
            state = State.Shoot;
        }
    }

    private void Screen()
    {
        if (state == State.Screen)
        {
            state = character.state.behaviour == ID.OffenceScreen ? state : State.None;
            return;
        }

        character.state.yaw = VectorEx.Yaw(user.position - character.position);
        if (Force(ID.OffenceScreen))
        {
            state = State.Screen;
        }
    }
}
