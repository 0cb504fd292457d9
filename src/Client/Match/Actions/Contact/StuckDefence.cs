using System.Numerics;
using Button = Zanra.UIControlButton.ID;

namespace Zanra;

/// <summary>A defender in his stance has run into somebody, and stands in it.</summary>
public sealed partial class StuckDefence : CharacterBehaviour
{
    public readonly Collision collision = new();

    private const string Pose = "defenseex_normal";

    private static readonly ActionClips s_clips = new() { ByName = [Pose] };

    public override ID charBehavID => ID.StuckDefence;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
        => server && state.behaviour != ID.Receive && character.currentBehaviour != this;

    public override void ProcessSingleBehaviour() => StartDefenceStuck(0);

    public override void ProcessMultiBehaviour() => StartDefenceStuck(0);

    public void StartDefenceStuck(uint targetCollisionID)
    {
        ReportCollision(collision, targetCollisionID);
        BeginStop(Pose);
        NotifyStateChanged(false);
    }

    public override void OnMoveInputChanged(Vector3 _moveInput) => KeepOrRunOn();

    public override void OnTriangleInputChanged(bool _postupInput) => KeepOrRunOn();

    public override ID MoveOf(Button button)
        => skill.GetZanraBehaviour(ID.Defstance)?.MoveOf(button) ?? ID.None;

    protected override void OnFrame()
    {
        if (server && (character.isAI ? GameTime.local - state.time > Stuck.Patience : !triangleInput))
        {
            KeepOrRunOn();
        }
        else if (server && !Guarding.TryButtons(character) && triangleInput
            && ball.state.behaviour == BallBehaviour.ID.SHOOT && Try(ID.Boxout))
        {
            state.lookTarget = 0;
        }
    }
}
