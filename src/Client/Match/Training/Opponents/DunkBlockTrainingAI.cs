/*
 * Repeats a run-up and a dunk for the user to block. Initialize works out the dunk's type from its
 * clip, and from the type the spot where the run-up ends. Update then gives one order at a time,
 * only while he has the ball and is idle: back to the start after a dunk, on to destination, then
 * the dunk.
 */
using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Dribbles to where his dunk begins, and dunks.</summary>
/// <param name="behaviour">The action that he stands for.</param>
/// <param name="dunkAnimation">Which dunk; its clip says from how far.</param>
public sealed class DunkBlockTrainingAI(ID behaviour, string dunkAnimation) : TrainingAI(behaviour)
{
    /// <summary>Metres around his start from which he runs up again.</summary>
    private const float StartSize = 1;

    private Vector3 destination;
    private bool hasDunked;

    protected override bool usesBall => true;

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        Dunk.Type type = TypeOf(dunkAnimation);
        Vector3 ring = Stage.Current.rim.Position.YZero();
        // Lies on the line from the ring to his start, at the dunk's range: with a range of 3, a
        // start 8 metres straight out gives a spot 3 metres out.
        destination = ring + (VectorEx.Normalize(startPosition.YZero() - ring) * RangeOf(type));
        EquipCharacterBehaviour(character, ID.DirectDunk);
        if (character.skill.GetZanraBehaviour<Dunk>() is { } dunk)
        {
            // Ties the drill's clip to the type worked out above, so that the distance of the
            // run-up and the clip belong together.
            dunk.FixAnimationClip($"{type}", dunkAnimation);
            dunk.SetAnimationInventory(true);
        }

        return true;
    }

    public override void Update()
    {
        if (!hasBall || !isIdle)
        {
            return;
        }

        // Being idle here means that the last walk is over; within 1 metre of the start he counts
        // as back, and the flag is cleared for a new run.
        if (hasDunked && VectorEx.DistanceYZero(character.position, startPosition) > StartSize)
        {
            GoTo(startPosition);
            return;
        }

        hasDunked = false;
        if (!IsAt(destination))
        {
            GoTo(destination);
        }
        else if (!AIController.isPlayingRecord)
        {
            AT_Behaviour();
        }
    }

    public override void AT_Behaviour()
    {
        base.AT_Behaviour();
        Try(ID.DirectDunk);
        hasDunked = true;
    }

    /// <summary>
    /// The style table decides if it knows the clip and its category names a type, in whatever
    /// case; otherwise two clip names are told apart, and the rest count as Middunk.
    /// </summary>
    private static Dunk.Type TypeOf(string clip)
        => SkillVimorStyleTable.Find_animation(clip) is { } style
            && Enum.TryParse(style.category, ignoreCase: true, out Dunk.Type type) ? type
            : clip switch
            {
                "dunk_twohand" => Dunk.Type.Neardunk,
                "dunk_farBasic" => Dunk.Type.Fardunk,
                _ => Dunk.Type.Middunk,
            };

    private static float RangeOf(Dunk.Type type) => type switch
    {
        Dunk.Type.Neardunk => Define.RANGE_NEAR_DUNK,
        Dunk.Type.Fardunk => Define.RANGE_FAR_DUNK,
        _ => Define.RANGE_MIDDLE_DUNK,
    };
}
