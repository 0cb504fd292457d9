using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Holding the ball, standing.</summary>
public partial class Keep : CharacterBehaviour
{
    public override ID charBehavID => ID.Keep;

    public override bool CanBehaviour() => ball.IsOwner(charID);

    public override void ProcessSingleBehaviour() => StartKeep(true);

    public override void ProcessMultiBehaviour() => StartKeep(true);

    /// <summary>Turns the character on one foot toward where he wants to go. He cannot yet.</summary>
    public void StartPivot() => Log.WarnOnce("Nobody pivots yet.");

    /// <summary>Stops the character where he stands, with the ball in his hands.</summary>
    public void StartKeep(bool isNotify)
    {
        character.StopMove();
        state.behaviour = ID.Keep;
        state.turn = GameManager.Instance.state.turn;
        state.time = GameTime.local;
        state.position = character.position;
        state.velocity = Vector3.Zero;
        state.targetVelocity = Vector3.Zero;
        state.charanim = Stage.IsPostzone(character.position) ? "keep_high" : "keep";
        state.motionstate = state.charanim;
        NotifyStateChanged(!isNotify);
    }
}
