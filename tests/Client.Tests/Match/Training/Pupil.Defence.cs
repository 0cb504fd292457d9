using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <content>What a pupil does without the ball.</content>
internal sealed partial class Pupil
{
    /// <summary>Seconds before the release at which a block leaves the floor.</summary>
    private const float BlocksEarly = 0.38f;

    private static readonly Vector3 s_underTheRing = new(0, 0, 10.5f);

    /// <summary>Whoever has the ball, unless it is in the air or on the floor.</summary>
    private Character? Holder => match.Ball.owner;

    private Key? Defend(ID taught) => taught switch
    {
        ID.Rebound => Rebound(),
        ID.ShotBlock => Block(),
        ID.Steal => Steal(),
        ID.Defstance => Guard(HeadlessMatch.Defend, 1.1f),
        ID.AutoDefstance => Guard(HeadlessMatch.Drive, 1.5f),
        ID.OffenceScreen => Screen(),
        _ => Fetch(),
    };

    private Key? Fetch()
    {
        if (Holder is null)
        {
            Head(match.Ball.position - User.position);
        }

        return null;
    }

    /// <summary>Waits under the ring, goes to where a miss comes down, and jumps as it leaves the ring.</summary>
    private Key? Rebound()
    {
        BallState shot = match.Ball.state;
        BallAnimation? flight = shot.behaviour == BallBehaviour.ID.SHOOT ? BallAnimation.Find(shot.animation) : null;
        GoTo(flight?.ReboundEvent is { } falls ? flight.GetPosition(falls.time + 0.4f) : s_underTheRing, 0.5f);
        return flight?.ReboundEvent is { } free && GameTime.local > shot.time + free.time - 0.02f
            ? HeadlessMatch.Shoot
            : null;
    }

    private Key? Block()
    {
        if (Holder is not { } shooter)
        {
            return null;
        }

        GoTo(Before(shooter, 1.2f), 0.3f);
        return shooter.state.behaviour == ID.Shoot
            && shooter.AnimEvent(shooter.state.motionstate, CharAnimEvents.ballOut) is { } release
            && shooter.state.time + release.time - GameTime.local < BlocksEarly
                ? HeadlessMatch.Shoot
                : null;
    }

    private Key? Steal()
    {
        if (Holder is not { } holder)
        {
            return Fetch();
        }

        return GoTo(holder.position, 1.2f) && User.state.behaviour == ID.CharacterMove ? HeadlessMatch.Pass : null;
    }

    /// <summary>Stands between an opponent and the ring, and holds a button there.</summary>
    private Key? Guard(Key button, float away)
    {
        if (Holder is not { } attacker)
        {
            return null;
        }

        bool isGuarding = User.state.behaviour is ID.Defstance or ID.AutoDefstance;
        return GoTo(Before(attacker, away), isGuarding ? 0.3f : 0.6f) || isGuarding ? button : null;
    }

    /// <summary>Steps into the way of whoever runs after the ball, and meets him face to face.</summary>
    private Key? Screen()
    {
        Character? chaser = Character.GetAllByTeam(User.opponentTeam).FirstOrDefault();
        if (Holder is not { } holder || chaser is null || User.state.behaviour == ID.OffenceScreen)
        {
            return null;
        }

        Vector3 toBall = holder.position - chaser.position;
        Vector3 toChaser = chaser.position - User.position;
        if (VectorEx.Angle2(toBall, -toChaser) > 30)
        {
            GoTo(chaser.position + (VectorEx.Normalize(toBall.YZero()) * 2), 0.1f);
            return null;
        }

        Head(toChaser);
        return toChaser.Length() < 1.7f ? HeadlessMatch.Drive : null;
    }

    /// <summary>A place between a player and the ring.</summary>
    private static Vector3 Before(Character player, float away)
        => player.position + (VectorEx.Normalize((Basket.Rim - player.position).YZero()) * away);

    /// <returns>Whether he is there.</returns>
    private bool GoTo(Vector3 place, float near)
    {
        Vector3 way = (place - User.position).YZero();
        if (way.Length() <= near)
        {
            return true;
        }

        Head(way);
        return false;
    }
}
