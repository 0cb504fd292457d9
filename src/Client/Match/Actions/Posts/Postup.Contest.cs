using System.Numerics;

namespace Zanra;

/// <content>The contest of power with whoever is in the way.</content>
public partial class Postup
{
    private const string ReadingKey = "Post-up collision";

    /// <summary>
    /// The winner drives the other one back. With true, <paramref name="move"/> is the place that he gets to: where he
    /// stands if he is stuck, and in single play, where bodies share every push by power, the place he wanted.
    /// </summary>
    public override bool GetCollisionMove(
        CharacterPosition positioner, Vector3 targetPos, Character collider, bool predictOnly, ref Vector3 move)
    {
        if (character.currentBehaviour?.CheckColliderState(collider) == false)
        {
            return false;
        }

        bool pushes = WinsContest(collider) && CanPushBack(collider);
        if (GameModeHelper.singlePlay)
        {
            if (pushes)
            {
                collider.skill.GetZanraBehaviour<Stepback>()?.StartStepback(position.YZero(), true, false);
            }

            move = targetPos;
            return true;
        }

        if (pushes)
        {
            positioner.SendStepBack(character, collider, true);
            return false;
        }

        move = position + StopAndInvokeStuck(collider);
        return true;
    }

    /// <summary>
    /// Loses a contact, which in network play gets him stuck. Answers how far he still moves: not at all.
    /// </summary>
    public Vector3 StopAndInvokeStuck(Character collider)
    {
        if (!GameModeHelper.singlePlay && charBehavID == ID.Postup)
        {
            character.CollideStop(Transform.Position);
            skill.GetZanraBehaviour<StuckPostUp>()?.StartStuckPostUp(collider.charID);
        }

        return Vector3.Zero;
    }

    /// <summary>Nobody pushes who is weaker, and the weaker the other one, the more surely.</summary>
    public override float PushChance(Character other)
    {
        float lead = stat.data.power - other.stat.data.power;
        return lead < 0 ? 0 : Math.Clamp(((lead * 1000) + 5000) / 100, 0, 100);
    }

    private bool WinsContest(Character collider)
    {
        bool isTurning = MathF.Round(character.yaw - state.yaw) % 360 != 0;
        if (collider.team == character.team || isTurning
            || GameTime.local - positioner.lastTimeCheckedPostUpCollision <= Define.POST_UP_COLLISION_INTERVAL)
        {
            return false;
        }

        positioner.lastTimeCheckedPostUpCollision = GameTime.local;
        float lead = stat.data.power - collider.stat.data.power;
        string own = $"{stat.data.power}({character.nickName})";
        string other = $"{collider.stat.data.power}({collider.nickName})";
        if (lead < 0)
        {
            UIStatisticInfo.Text(
                ReadingKey, $"{own} < {other} Player's power is less than collider. [{GameTime.local}]");
            return false;
        }

        float chance = PushChance(collider);
        bool won = RandomEx.Percent(chance);
        UIStatisticInfo.Text(
            ReadingKey, $"5000 + ({own} - {other} * 1000)) / 100 = {chance}({won}) [{GameTime.local}]");
        return won;
    }

    private bool CanPushBack(Character collider)
        => collider.state.behaviour is not (ID.Keep or ID.Stepback)
            && VectorEx.PointInArc(
                position.YZero(),
                Define.POST_UP_RADIUS,
                Define.POST_UP_ANGLE,
                character.yaw,
                collider.position.YZero());
}
