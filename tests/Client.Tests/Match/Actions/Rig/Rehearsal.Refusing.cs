using System.Numerics;
using Zanra;

/// <content>The row as far as a match server that refuses its action lets it come.</content>
public sealed partial class Rehearsal
{
    /// <summary>Seconds after a refusal by which the player must be his own master again.</summary>
    private const double RefusalPause = 2;

    private void PlayRefusal()
    {
        MatchServer server = _server!;
        server.Refuses = _row.Action;
        Stepped += Interrupt;
        try
        {
            _row.Script.ForEach(step => step(this));
            PassUntil(() => false, 4, "the action to reach the server");
        }
        catch (OperationCanceledException)
        {
            Stepped -= Interrupt;
        }

        Steer(Who.User, Vector3.Zero);
        Pass(0.1);
        PassUntil(
            () => (IsRest(User.state.behaviour) || Did(Who.User, CharacterBehaviour.ID.Pickup))
                && User.input.moveEnable && !User.isFreeze,
            RefusalPause,
            "his freedom");
        Assert.True(Ball.owner != User || User.state.behaviour != CharacterBehaviour.ID.CharacterMove);

        void Interrupt()
        {
            if (server.HasRefused)
            {
                throw new OperationCanceledException();
            }
        }
    }
}
