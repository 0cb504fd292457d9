using Sideline;

namespace Zanra;

/// <summary>Play. The clocks run on here between two states from the authority.</summary>
public sealed class Playing : GameBehaviour
{
    public override ID gameBehavID => ID.Playing;

    protected override void OnFrame()
    {
        if (!GameModeHelper.isNotMainMode
            && ball.prevState is { } previous
            && previous.behaviour != BallBehaviour.ID.MANUAL)
        {
            state.attackRemainTime -= Time.Delta;
            state.matchRemainTime -= Time.Delta;
        }
    }
}
