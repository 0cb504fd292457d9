using System.Collections;
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What the borrowed players are told to do.</content>
public abstract partial class BasicTrainingBehaviour
{
    private const float Arrived = 0.3f;
    private const float SecondsBetweenOrders = 1;

    /// <summary>Metres from a man with the ball to whoever stands in his way.</summary>
    private const float GuardingDistance = 1.3f;

    private Routine? followingSequence;
    private Routine? supporterFollowingSequence;
    private Routine? characterFollowingSequence;

    /// <summary>Has the helper go after the ball until he has it.</summary>
    public void StartFollowing() => Follow(helper, ref followingSequence, static () => FollowingSequence(helper));

    public void StopFollowing() => followingSequence?.Stop();

    /// <summary>Has the supporter go after the ball until he has it.</summary>
    public void StartSupporterFollowing()
        => Follow(supporter, ref supporterFollowingSequence, static () => FollowingSequence(supporter));

    public void StopSupporterFollowing() => supporterFollowingSequence?.Stop();

    /// <summary>Has the helper guard the supporter while that one has the ball.</summary>
    public void StartCharacterFollowing()
        => Follow(helper, ref characterFollowingSequence, static () => CharacterFollowingSequence(supporter));

    public void StopCharacterFollowing() => characterFollowingSequence?.Stop();

    /// <summary>Has a borrowed player go somewhere, in his stance once he is close to an opponent.</summary>
    internal static void Approach(Character character, Character opponent, Vector3 place)
    {
        character.skill.ProcessZanraTransition(
            AIControlUtil.CloseEnoughDefence(character, opponent) ? ID.Defstance : ID.CharacterMove, false);

        // Whoever runs right at a man with the ball only circles around him.
        bool isGuarding = ball.owner == opponent;
        Vector3 before = VectorEx.Normalize(Stage.Current.ToRim(opponent.position).YZero()) * GuardingDistance;
        BrainOf(character)?.OnMove((isGuarding ? opponent.position + before : place).YZero());
    }

    /// <summary>Nobody has the ball, and it is on no flight that it could still be caught from.</summary>
    protected static bool isBallFree => ball.state.behaviour == BallBehaviour.ID.PHYSICS || ball.IsLooseBall();

    /// <summary>Has somebody fetch the ball if it is loose.</summary>
    protected static void MovetoPickUp(Character? character)
    {
        if (isBallFree)
        {
            BrainOf(character)?.OnPickup();
        }
    }

    /// <summary>Has somebody shoot once he has come with the ball to where he should.</summary>
    protected static void CommandCharacterToShoot(Character? character, Vector3 destination, HelperMode mode)
    {
        if (character is not null
            && (mode == HelperMode.ShootReady
                || (ball.IsOwner(character.charID) && HasArrived(character, destination))))
        {
            BrainOf(character)?.OnShot();
        }
    }

    protected static bool HasArrived(Character character, Vector3 destination)
        => AIControlUtil.CloseEnough(character.position, destination, Arrived);

    /// <summary>The one who carries out orders, or none for somebody who is not there.</summary>
    protected static AIControl? BrainOf(Character? character) => character.OrNull()?.Get<AIControl>();

    /// <summary>Sends somebody after the ball again and again.</summary>
    private static IEnumerator FollowingSequence(Character? character)
    {
        while (true)
        {
            if (character is not null && user is not null && ball.owner != character)
            {
                Approach(character, user, ball.position);
            }

            yield return Wait.Seconds(SecondsBetweenOrders);
        }
    }

    /// <summary>Has the helper stick to somebody who has the ball.</summary>
    private static IEnumerator CharacterFollowingSequence(Character? character)
    {
        while (true)
        {
            if (helper is { } guard && character is not null && ball.owner == character)
            {
                Approach(guard, character, character.position);
            }

            yield return Wait.Seconds(SecondsBetweenOrders);
        }
    }

    /// <summary>Begins a sequence of orders, or ends it if who follows has the ball.</summary>
    private void Follow(Character? follower, ref Routine? sequence, Func<IEnumerator> orders)
    {
        if (follower is not null && ball.IsOwner(follower.charID))
        {
            sequence?.Stop();
        }
        else if (sequence is not { IsRunning: true })
        {
            sequence = Run(orders());
        }
    }
}
