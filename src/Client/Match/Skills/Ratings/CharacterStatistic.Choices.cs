using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Which shot a press of the button means.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>
    /// Up to this angle from the rim the stick points at it, and from <see cref="AwayAngle"/> on away from it.
    /// </summary>
    private const float TowardAngle = 45;

    private const float AwayAngle = 135;

    /// <summary>Draws one of several actions by their weights; a dunk or layup is then chosen by the stick.</summary>
    public ID SelectBehaviourByPercent(params ID[] ids)
    {
        float[] weights = new float[ids.Length];
        for (int i = 0; i < ids.Length; i++)
        {
            weights[i] = character.skill.GetInvokePercent(ids[i]);
        }

        int picked = RandomEx.Range(weights);
        if (picked >= ids.Length)
        {
            return ID.None;
        }

        if (ids[picked] is not (ID.Dunk or ID.Layup))
        {
            return ids[picked];
        }

        ID choice = DetermineDunkOrLayup();
        if (choice is ID.Dunk or ID.Layup && DistanceToRim > Define.FAILED_SHOT_LIMIT_DIST && ExistClosedObstructions())
        {
            return ID.FailedShoot;
        }

        if (character.skill.CanZanraBehaviour(choice))
        {
            return choice;
        }

        ID possible = Array.FindLast(ids, character.skill.CanZanraBehaviour);
        return possible == ID.None ? choice : possible;
    }

    /// <summary>
    /// Dunk, layup, floater or jump shot: by the stick, the distance, and how well the character dunks.
    /// </summary>
    public ID DetermineDunkOrLayup()
    {
        CharacterSkill skill = character.skill;
        switch (DetermineDunkOrLayupByUserControl(true))
        {
            // Who is being taught to dunk may come from any side.
            case ID.Layup when skill.IsForbiddenByLesson(ID.Layup):
            case ID.Dunk when RandomEx.Percent(skill.GetInvokePercent(ID.Dunk)):
                return DetermineDunk();
            case ID.Dunk or ID.Layup when skill.CanZanraBehaviour(ID.Layup):
                return ID.Layup;
            default:
                return ID.Shoot;
        }
    }

    /// <summary>Toward the rim means a dunk, sideways a layup, away from it a jump shot.</summary>
    public ID DetermineDunkOrLayupByUserControl(bool ignoreLog)
    {
        float angle = VectorEx.Angle2(Stage.Current.ToRim(character.position), character.input.move.YZero());
        return angle >= AwayAngle ? ID.Shoot
            : angle <= TowardAngle == Define.RIMDIR_DUNK_AND_SIDEDIR_LAYUP ? ID.Dunk
            : ID.Layup;
    }

    /// <summary>A defender stands in the way to the rim.</summary>
    public bool ExistClosedObstructions()
    {
        List<Character> ahead = GetMarkingCharacters(
            character.position, Stage.Current.rim.Position, global.obstructionAngle, global.obstructionRadius);
        foreach (Character opponent in ahead)
        {
            if (opponent.state.behaviour is ID.CharacterMove or ID.Defstance or ID.AutoDefstance or ID.Stepback
                or ID.PostUpStepBack)
            {
                return true;
            }
        }

        return false;
    }

    private float DistanceToRim => Stage.Current.DistanceToRim(character.position);

    /// <summary>
    /// From far away only power forwards dunk, if nobody bars the way; others throw a floater, or shoot if they have none.
    /// </summary>
    private ID DetermineDunk()
        => !Define.IsInFarDunkZone(DistanceToRim) ? ID.Dunk
            : character.IsContainZanraBehaviour(ID.Floater) ? ID.Floater
            : character.gamePosition == Character.GamePosition.PF && !ExistClosedObstructions() ? ID.Dunk
            : ID.Shoot;
}
