using Sideline;

namespace Zanra;

/// <content>Knocking the ball loose.</content>
public sealed partial class BallServer
{
    /// <summary>A shot can be blocked so long after it left the hand.</summary>
    private const float BlockWindow = 1;

    /// <summary>Blocks of a shot that may still be called off. They are decided in the next frame.</summary>
    public readonly List<PhysicsBallReq> requestedBlockList = [];

    /// <summary>Somebody knocks the ball loose: a steal, a block, a tip.</summary>
    public void HandlePhysicsBallReq(float time)
    {
        PhysicsBallReq? request = Messenger.Receive<PhysicsBallReq>(Message.Channel.BALL_SERVER);
        if (request == null)
        {
            return;
        }

        ForgetPretendedShot(request.charBehaviour);
        switch (request.charBehaviour)
        {
            case CharacterBehaviour.ID.Steal when !IsOthersBall(BallBehaviour.ID.OWNED, request):
                break;
            case CharacterBehaviour.ID.ShotBlock or CharacterBehaviour.ID.SideBlock:
                Block(request);
                break;
            case CharacterBehaviour.ID.Chipout:
                ReboundOwnedReq(
                    request.charID,
                    request.time,
                    request.charBehaviour,
                    request.position,
                    request.velocity,
                    request.ballBehaviourType);
                break;
            default:
                KnockLoose(request);
                break;
        }
    }

    public void AddRequestedBlock(PhysicsBallReq req) => requestedBlockList.Add(req);

    /// <summary>Grants the first block that came in time for a shot that can't be called off any more.</summary>
    public bool UpdateRequestedBlock(float time)
    {
        PhysicsBallReq? granted = null;
        if (state.behaviour == BallBehaviour.ID.SHOOT && time > state.cancelTime)
        {
            foreach (PhysicsBallReq block in requestedBlockList)
            {
                bool isInTime = state.time < block.time && block.time < state.time + BlockWindow;
                if (isInTime && block.charID != state.charID
                    && CharacterBehaviourEx.IsAction(block.charBehaviour, CharacterState.ActionType.Block))
                {
                    granted = block;
                    break;
                }
            }
        }

        requestedBlockList.Clear();
        if (granted == null)
        {
            return false;
        }

        state.cancelTime = 0;
        state.charBehaviour = granted.charBehaviour;

        // The record keeps the type that the last block to arrive gave it.
        KnockLoose(granted.charID, granted.time, granted.position, granted.velocity, state.type);
        return true;
    }

    private bool IsOthersBall(BallBehaviour.ID behaviour, PhysicsBallReq request)
        => state.behaviour == behaviour && state.charID != request.charID;

    private void Block(PhysicsBallReq request)
    {
        if (!IsOthersBall(BallBehaviour.ID.SHOOT, request))
        {
            return;
        }

        state.type = request.ballBehaviourType;
        if (state.cancelTime == 0)
        {
            KnockLoose(request);
        }
        else
        {
            AddRequestedBlock(request);
        }
    }

    private void KnockLoose(PhysicsBallReq request)
    {
        state.charBehaviour = request.charBehaviour;
        KnockLoose(request.charID, request.time, request.position, request.velocity, request.ballBehaviourType);
    }

    private void KnockLoose(uint charID, float time, Vec3? position, Vec3? velocity, BallBehaviour.Type type)
    {
        BeginPossession(BallBehaviour.ID.PHYSICS, charID, time);
        state.position = position;
        state.velocity = velocity;
        state.animation = "";
        state.type = type;
        NotifyStateChanged();
    }
}
