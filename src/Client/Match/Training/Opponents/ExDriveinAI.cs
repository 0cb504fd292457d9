/*
 * Writes a sideways move straight to the helper's input while the user drives: towards positive x
 * if the user's motion name contains "left", towards negative x otherwise.
 */
using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Steps aside for the user's drive.</summary>
public sealed class ExDriveinAI(ID behaviour) : TrainingAI(behaviour)
{
    public override void Update() => AT_Behaviour();

    public override void AT_Behaviour()
    {
        if (CharacterBehaviourEx.IsDriveinAction(user.state.behaviour))
        {
            bool isLeft = user.state.motionstate.Contains("left", StringComparison.OrdinalIgnoreCase);
            character.input.move = isLeft ? Vector3.UnitX : -Vector3.UnitX;
        }
    }
}
