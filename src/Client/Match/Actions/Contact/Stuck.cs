using System.Numerics;

namespace Zanra;

/// <summary>A character has run into another one and stands until his input leads elsewhere.</summary>
public sealed partial class Stuck : CharacterBehaviour
{
    /// <summary>Seconds after which who wants to go on tries again.</summary>
    public const float Patience = 0.5f;

    public Cheat cheat;

    private const string WithBall = "dribble_relax_rhand";
    private const string WithoutBall = "Move";

    private static readonly ActionClips s_clips = new() { ByName = [WithBall, WithoutBall] };

    /// <summary>For testing: what the shoot button is to start.</summary>
    public enum Cheat
    {
        None = 0,
        Shoot = 1,
        Layup = 2,
        Dunk = 3,
    }

    public override ID charBehavID => ID.Stuck;

    public override ActionClips clips => s_clips;

    /// <summary>A contact may cut this clip short.</summary>
    public static bool MayCut(string clip) => clip != "pass_short" && !CharacterMove.PlaysToItsEnd(clip);

    public override bool CanBehaviour()
        => !IsBeforeBallOut(character.m_fStartShootingTime) && !IsBeforeBallOut(character.m_fStartPassTime)
            && server && AnimCheck()
            && character.currentBehaviour?.charBehavID
                is not (ID.Stuck or ID.Rebound or ID.ShotBlock or ID.UnderBasketDunk);

    public override void ProcessSingleBehaviour() => StartStuck(0);

    public override void ProcessMultiBehaviour() => StartStuck(0);

    /// <summary>Stops at the character of an ID, 0 for none, unless he is in the middle of something.</summary>
    public void StartStuck(uint targetCollisionID)
    {
        if (IsBeforeBallOut(character.m_fStartShootingTime)
            || state.behaviour is ID.Shoot or ID.Rebound
            || (!AnimCheck() && character.FindClip(state.motionstate) is not null))
        {
            return;
        }

        BeginStop(ownsBall ? WithBall : WithoutBall);
        ReportCollision(new Collision(), targetCollisionID);
        SendState();
        NotifyStateChanged(true);
    }

    /// <summary>A contact may cut the running clip short.</summary>
    public bool AnimCheck() => MayCut(state.motionstate);

    public bool CheckRebound() => character.CheckRebound();

    public override void OnMoveInputChanged(Vector3 _moveInput) => DribbleOrRunOn();

    protected override void OnFrame()
    {
        if (server && GameTime.local - state.time > Patience
            && (character.isAI || (GameModeHelper.singlePlay && character.input.isMoving)))
        {
            // A held key never wavers, nor does the computer's stick, whose mind waits for the contact to end.
            DribbleOrRunOn();
        }
        else if (ownsBall)
        {
            SetStuckDribbleTransition();
        }
        else if (server && state.motionstate == WithBall)
        {
            // He would bounce a ball that is gone.
            Dribble.ReactFromSteal(character);
        }
        else
        {
            SetMoveTransition();
        }
    }
}
