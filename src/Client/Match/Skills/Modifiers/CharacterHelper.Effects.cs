using System.Collections;
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>A shot that a mentor helps is seen to be helped.</content>
public sealed partial class CharacterHelper
{
    private const string MentorEffect = "fx_impact_wave";

    public void OnBallStateChanged(BallState state)
    {
        if (state.behaviour == BallBehaviour.ID.SHOOT)
        {
            PlayMentorFX();
        }
    }

    /// <summary>Shows that a mentor helps the character's shot, if one does.</summary>
    public void PlayMentorFX()
    {
        BallState shot = Ball.Current.state;
        if (mentorList.Count == 0 || shot.charID != character!.charID)
        {
            return;
        }

        (ID factor, ID addend) = ModifiersOf(shot);
        float factors = 0;
        float addends = 0;
        foreach (MentorBase mentor in mentorList)
        {
            if (mentor.IsActive())
            {
                factors = mentor.GetValueSum(factor, factors);
                addends = mentor.GetValueSum(addend, addends);
            }
        }

        if (factors > 0 || addends > 0)
        {
            Run(ShowMentor());
        }
    }

    private (ID Factor, ID Addend) ModifiersOf(BallState shot)
        => CharacterBehaviourEx.GetActionType(shot.charBehaviour) is ActionType.Dunk or ActionType.Layup
            ? (ID.DunknLayupPrb, ID.DunknLayupAbs)
            : shot.threePoint ? (ID.ThreepointShotPrb, ID.ThreepointShotAbs)
            : Stage.Current.IsInsideNearZone(character!.position) ? (ID.NearShotPrb, ID.NearShotAbs)
            : (ID.MiddleShotPrb, ID.MiddleShotAbs);

    private IEnumerator ShowMentor()
    {
        SoundManager.Instance?.Play("mentor", character!);
        character!.effect.Play(MentorEffect);
        Material? finish = CharacterManager.Current.mentorActiveMat;
        SetOverlay(finish, true);
        try
        {
            yield return Wait.Seconds(Define.MENTOR_FX_DURING);
        }
        finally
        {
            character.effect.OrNull()?.Stop(MentorEffect);
            SetOverlay(finish, false);
        }
    }

    private void SetOverlay(Material? finish, bool isOn)
    {
        if (finish is not null)
        {
            CharacterManager.Instance?.UpdateMaterial(character!, finish, isOn);
        }
    }
}
