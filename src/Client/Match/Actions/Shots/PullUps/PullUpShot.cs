namespace Zanra;

/// <summary>A jump shot that ends a drive. Who runs into a team-mate or a defender never gets it off.</summary>
public abstract class PullUpShot : SkillShot
{
    /// <summary>The drive went to the left, and so does the shot.</summary>
    protected bool isLeft => skill.GetZanraBehaviour<Drivein>()?.bLeftDribble == true;

    /// <summary>A contact also takes back a shot that the ball's authority has got already.</summary>
    protected abstract bool cancelsOnContact { get; }

    public override bool GrowsFrom(ID action)
        => CharacterBehaviourEx.IsAction(action, CharacterState.ActionType.Penetration);

    public override bool CheckColliderState(Character collider)
    {
        bool isInWay = collider.team == character.team
            || collider.state.behaviour is ID.Defstance or ID.AutoDefstance or ID.CharacterMove;
        if (!isInWay || !base.CheckColliderState(collider))
        {
            return false;
        }

        if (server && cancelsOnContact)
        {
            CancelShot();
        }
        else if (server && GameModeHelper.decides)
        {
            StopSendShootReqeust();
        }

        return true;
    }
}
