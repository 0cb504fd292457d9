using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Where a defender stands to be in the way of the man with the ball. He looks at him now and then, and has him run on in
/// between: who runs straight at the ring runs into him, and who turns aside, feints or spins gets past.
/// </summary>
public sealed class Shadow(Character guard)
{
    /// <summary>So many metres before his man he stands at least, which is where they touch, and at most.</summary>
    private const float Nearest = 0.7f;
    private const float Farthest = 1.5f;

    /// <summary>For so many seconds he has a man run on whom he doesn't look at.</summary>
    private const float Foresees = 0.4f;

    /// <summary>A feint holds him for so many times as long as he usually looks away.</summary>
    private const float Fooled = 2;

    /// <summary>A man within so many metres is felt, and followed after this share of the time.</summary>
    private const float Touch = 1;
    private const float Feels = 0.2f;

    /// <summary>Who looks away for so long is weak enough for a stronger man to push past him.</summary>
    private const float Weak = 0.5f;

    /// <summary>The rating of a dribbler who is as easy to read as most.</summary>
    private const float UsualDribble = 50;

    private Character? _man;
    private ID _action;
    private Vector3 _place;
    private Vector3 _run;
    private float _seenAt;
    private float _fooledUntil;

    /// <summary>The place from which to guard a man.</summary>
    /// <param name="man">Who has the ball.</param>
    /// <param name="looksAway">So many seconds lie between two looks at him, more for a good dribbler.</param>
    public Vector3 PlaceBefore(Character man, float looksAway)
    {
        Look(man, looksAway);
        Vector3 believed = _place + (_run * MathF.Min(GameTime.local - _seenAt, Foresees));
        Vector3 way = AIControlUtil.Rim - believed;

        // Before a runner he holds his ground and only steps aside: who backs away from him never stops him.
        float ahead = Vector3.Dot(guard.position.YZero() - believed, VectorEx.Normalize(way));
        float gap = man.input.isMoving ? Math.Clamp(ahead, Nearest, Farthest) : Farthest;
        return believed + (VectorEx.Normalize(way) * MathF.Min(gap, way.Length() / 2));
    }

    private void Look(Character man, float looksAway)
    {
        float now = GameTime.local;
        float away = looksAway * Math.Clamp(man.stat.data.dribble / UsualDribble, 1, 1.6f);
        bool isFeint = man.state.behaviour is ID.Shoot or ID.DriveinFake or ID.Postspin && man.state.behaviour != _action;
        bool isPushed = looksAway >= Weak && man.stat.data.power > guard.stat.data.power;
        float felt = looksAway * Feels * (isPushed ? 2 : 1);
        float since = AIControlUtil.GetDistance(guard, man) < Touch ? felt : away;
        if (man != _man || isFeint || now < _seenAt || now >= MathF.Max(_seenAt + since, _fooledUntil))
        {
            _fooledUntil = isFeint ? now + (away * Fooled) : 0;
            (_man, _action, _seenAt, _place) = (man, man.state.behaviour, now, man.position.YZero());
            _run = isFeint ? Vector3.Zero : man.positioner.realVelocity.YZero();
        }
    }
}
