/*
 * Steers the helper through his movement input, without goals from the AI control, which stays
 * disabled from Initialize to OnExit. A subclass that overrides OnExit must call the base, or the
 * control stays off.
 */
using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Walks to and fro between his place and a corner of the court.</summary>
public class PatrolAI(ID behaviour) : TrainingAI(behaviour)
{
    private const float GAP = 0.1f;

    private static readonly Vector3 s_corner = new(-6, 0, 6);

    private bool isArrived;

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        character.aiBehaviourControl.Enabled = false;
        return true;
    }

    public override void Update()
    {
        Vector3 way = ((isArrived ? startPosition : s_corner) - character.position).YZero();
        // The frame of arrival only swaps the target; walking resumes in the next one. As
        // isArrived starts false, the corner comes first.
        if (way.Length() <= GAP)
        {
            isArrived = !isArrived;
        }
        else
        {
            character.input.move = VectorEx.Normalize(way);
        }
    }

    public override void OnExit()
    {
        character.aiBehaviourControl.Enabled = true;
        base.OnExit();
    }
}
