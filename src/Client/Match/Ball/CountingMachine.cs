using Sideline;

namespace Zanra;

/// <summary>
/// Counts the shot fakes that the ball's owner has made since he took it: as long as there is one, he shoots worse.
/// </summary>
public sealed class CountingMachine : Component
{
    private uint _count;
    private float _fakePenalty;
    private Character? prevOwner;
    private List<CharacterBehaviour.ID> cancelableList = [];

    public uint count => _count;

    /// <summary>What a fake costs the shooter's chance, as a share of that chance.</summary>
    public float fakePenalty => _fakePenalty;

    private static Ball ball => Ball.Current;

    public void OnBallStateChanged(BallState ballState)
    {
        Character? currOwner = Character.GetByID(ballState.charID);
        bool isHeldOn = ballState.behaviour == BallBehaviour.ID.OWNED && prevOwner != null && prevOwner == currOwner;
        if (ballState.behaviour != BallBehaviour.ID.NONE && !isHeldOn)
        {
            SetOwnerPrevToCurr(currOwner);
        }
    }

    public void SetOwnerPrevToCurr(Character? currOwner)
    {
        prevOwner = currOwner;
        _count = 0;
    }

    /// <summary>Counts a shot that was called off. Who can dribble may fake once before he does.</summary>
    public void CountOff()
    {
        if (ball.owner is { } owner && (owner.Known.HasDribbled || owner.skill.GetZanraBehaviour<Dribble>() is null))
        {
            _count++;
        }
    }

    /// <summary>Takes one fake back for a shot of a skill that may be called off.</summary>
    public void CheckCancelable(CharacterBehaviour.ID charBehavID)
    {
        if (_count > 0 && cancelableList.Contains(charBehavID))
        {
            _count--;
        }
    }

    protected override void OnCreated()
    {
        _fakePenalty = GlobalTable.GetAt(0)?.shootfakePenalty ?? 0;
        cancelableList =
            [.. SkillCommonTable.FindAll_useCancelCount(true).Select(row => (CharacterBehaviour.ID)row.skill_id)];
    }
}
