using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLActionHandler;

/// <content>
/// With team-mates. With somebody near he plays a little before he shoots, so that he can be read.
/// </content>
public sealed partial class RLAttackHandler
{
    /// <summary>So far round the ring, as an angle, he stays clear of his team-mates on the wings.</summary>
    private const float BesideMates = 0.2f;

    private const float DecisionsPerLook = 3;

    private float _playsFor;
    private float _passesFrom;

    /// <summary>Where he begins: left to itself the network would run in past the same side each time.</summary>
    private Vector3 _opensAt;

    /// <summary>Whoever opens an attack plays for some seconds first, unless he is on his own.</summary>
    private bool opensPlay => GameTime.attackPlayed < _playsFor && room is >= 0 and <= Alone;

    /// <summary>Against a beginner that goes for whatever ends an attack, else only for jump shots.</summary>
    private bool mayFinish => !(isSparring && opensPlay);

    private bool playsOn => opensPlay && (isSparring || rimDistance >= Define.LAYUP_DIST_MAX);

    private bool PlaysWithMates()
        => (isBeforeAttack && StayAt(_opensAt))
            || (!isTimeUp && PassTo(PassImmediatelyCharacter()))
            || Lobs()
            || BuildsUp()
            || (mayFinish && PlaysVimor())
            || ShootsAtOnce()
            || (mayFinish && GoesThroughOpenLane())
            || PassesOnCommand();

    /// <summary>He looks for a lob as seldom as somebody with a tree, though he decides more often.</summary>
    private bool Lobs()
        => !User.m_drivein_coolTime && RandomEx.Percent(AIControlUtil.LobPercent(User) / DecisionsPerLook)
            && WayTo(AIControlUtil.Rim) is Vector3 way && Play(RLAction.MakeLobAction(way.X, way.Z));

    private void BeginTeamsAttack()
    {
        _opensAt = AIControlUtil.PlaceOnArc(AIControlUtil.Rim - Vector3.UnitZ, BesideMates);
        _playsFor = GameTime.attackPlayed < 3 ? Chance.Play.Range(2f, 4f) : 0;
        _passesFrom = now + Chance.Play.Range(0.6f, 2f);
        _probesAt = User.position;
    }

    /// <summary>Works for an opening: passes the ball round, or dribbles along the arc.</summary>
    private bool BuildsUp()
        => AIControlUtil.IsBuildingUp(User) && !NeedShootImmediately() && !NeedGoLayup()
            && (PassesOnCommand() || (now >= _passesFrom && PassTo(AIControlUtil.MateOutside(User)))
                || DribblesAlongArc());
}
