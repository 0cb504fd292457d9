using System.Numerics;

namespace Zanra;

/// <summary>
/// A character who boxes out has run into somebody. He only reports it and boxes on; the action is current only where a
/// record names it.
/// </summary>
public sealed partial class StuckBoxOut : CharacterBehaviour
{
    public readonly Collision collision = new();

    public override ID charBehavID => ID.StuckBoxOut;

    public override bool CanBehaviour()
        => server && AnimCheck()
            && character.currentBehaviour?.charBehavID is not (ID.StuckBoxOut or ID.Rebound or ID.ShotBlock);

    public override void ProcessSingleBehaviour() => StartBoxOutStuck(0);

    public override void ProcessMultiBehaviour() => StartBoxOutStuck(0);

    public void StartBoxOutStuck(uint targetCollisionID)
    {
        if (!CheckRebound())
        {
            ReportCollision(collision, targetCollisionID);
            state.ServerStartPos = position;
            state.targetPosition = position;
        }
    }

    /// <summary>A contact may cut the running clip short.</summary>
    public bool AnimCheck() => Stuck.MayCut(state.motionstate);

    public bool CheckRebound() => character.CheckRebound();

    public override bool CheckColliderState(Character collider) => positioner.CheckBoxoutCollideState(collider);

    public override float PushChance(Character other) => BoxOutChance(other);

    public override bool GetCollisionMove(
        CharacterPosition positioner, Vector3 targetPos, Character collider, bool predictOnly, ref Vector3 move)
        => BoxOutCollisionMove(positioner, targetPos, collider, predictOnly, ref move);

    public override void OnTriangleInputChanged(bool _postupInput)
    {
        if (!_postupInput)
        {
            KeepOrRunOn();
        }
    }

    protected override void OnFrame()
    {
        if (!server)
        {
            return;
        }

        if (!triangleInput)
        {
            CharacterMove.CircleInputTransition(character, gameManager, ball);
        }
        else if (!Try(ID.Boxout))
        {
            Try(ID.Defstance);
        }
    }
}
