using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Where a defender stands to be in the way of the man with the ball. He looks at him now and then, and has him run on in
/// between: who runs straight at the ring runs into him, and who turns aside or feints gets past.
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

    /// <summary>A man within so many metres is felt, and followed after so many seconds.</summary>
    private const float Touch = 1;
    private const float Feels = 0.1f;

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
        Look(man, looksAway * Math.Clamp(man.stat.data.dribble / UsualDribble, 0.7f, 1.6f));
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
        bool isFeint = man.state.behaviour is ID.Shoot or ID.DriveinFake && man.state.behaviour != _action;
        float since = AIControlUtil.GetDistance(guard, man) < Touch ? Feels : looksAway;
        if (man != _man || isFeint || now < _seenAt || now >= MathF.Max(_seenAt + since, _fooledUntil))
        {
            _fooledUntil = isFeint ? now + (looksAway * Fooled) : 0;
            (_man, _action, _seenAt, _place) = (man, man.state.behaviour, now, man.position.YZero());
            _run = isFeint ? Vector3.Zero : man.positioner.realVelocity.YZero();
        }
    }
}
