using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where the computer's players go. A search that finds nothing answers the point (0, 0, 0).</content>
public static partial class AIControlUtil
{
    /// <summary>Less than so many metres before the ring, the arc ends in a corner.</summary>
    private const float CornerDepth = 2.5f;

    /// <summary>Who goes less far along the arc, in metres, is seen to stand.</summary>
    private const float SomeSteps = 1.5f;

    /// <summary>The group of a court map in which centres and guards like to stand.</summary>
    private const uint FavouriteCells = 25;

    /// <summary>The group of a court map in which forwards like to stand.</summary>
    private const uint ForwardCells = 9;

    public static bool IsCenterArea(Character character) => GetRimCharacterDistance(character) is > 0 and < 1;

    public static bool IsThreePointArea(Character character) => GetRimCharacterDistance(character) is > 7 and < 9;

    public static bool IsFaceupPlace(Character character)
        => GetRimCharacterDistance(character) is float distance && distance > AIConstant.FaceUpPlaceMin
            && distance < AIConstant.FaceUpPlaceMax;

    public static bool isBoundary(Vector3 pos) => MathF.Abs(pos.X) > 7 || MathF.Abs(pos.Z) > 13.5f;

    public static bool IsPositionInMyArea(Character character, Vector3 targetPoint)
        => Vector3.Distance(character.position, targetPoint) < character.radius;

    public static bool IsOccupied(Character character, Vector3 target)
    {
        foreach (Character other in Character.GetAll())
        {
            if (other != character && Vector3.Distance(other.position, target) <= other.radius)
            {
                return true;
            }
        }

        return false;
    }

    public static bool CloseEnoughDefence(Character p1, Character p2)
        => GetDistance(p1, p2) < p1.radius + p2.radius + 0.1f;

    /// <summary>The point lies well inside the court, and nobody is level with the first step toward it.</summary>
    public static bool IsMovable(Character character, Vector3 targetPoint)
    {
        if (targetPoint.X is > 6.5f or < -6.5f || targetPoint.Z is < 3 or > 13)
        {
            return false;
        }

        foreach (Character other in Character.GetAll())
        {
            if (other != character && FootOnWay(character.position, targetPoint, other.position) is { } foot
                && VectorEx.DistanceYZero(character.position, foot) < character.radius + other.radius)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>A free point as far away as the target, and as few steps of ten degrees beside it as can be.</summary>
    public static Vector3 GetAlternativePoint(Character character, Vector3 target)
    {
        Vector3 way = target - character.position;
        for (int degrees = 10; degrees <= 190; degrees = degrees > 0 ? -degrees : 10 - degrees)
        {
            Vector3 point = character.position + VectorEx.LocalToWorldVector(degrees, way);
            if (IsMovable(character, point))
            {
                return point;
            }
        }

        return Vector3.Zero;
    }

    /// <summary>
    /// The next steps toward a point for somebody who is hemmed in: as near to its direction as nobody stands.
    /// </summary>
    public static Vector3 GetWayRound(Character character, Vector3 target)
    {
        Vector3 steps = VectorEx.Normalize((target - character.position).YZero()) * 2.5f;
        for (int degrees = 20; degrees <= 180; degrees = degrees > 0 ? -degrees : 20 - degrees)
        {
            Vector3 point = character.position.YZero() + VectorEx.LocalToWorldVector(degrees, steps);
            if (!isBoundary(point) && GetCloseBlockCharacter(character, point) is null)
            {
                return point;
            }
        }

        return target;
    }

    public static Vector3 Get3PointArea() => ShotMap(CourtMapInfo.ThreePoints).GetSuitablePosition();

    public static List<Vector3>? Get3PointAreas() => ShotMap(CourtMapInfo.ThreePoints).GetSuitablePositions();

    /// <summary>The nearest free place of one group of places behind the arc.</summary>
    public static Vector3 Get3LineEscapeRoute(Character character)
    {
        Vector3 nearest = Vector3.Zero;
        float least = FarAway;
        foreach (Vector3 point in Get3PointAreas() ?? [])
        {
            if (IsMovable(character, point) && VectorEx.DistanceYZero(character.position, point) is float distance
                && distance < least)
            {
                (nearest, least) = (point, distance);
            }
        }

        return nearest;
    }

    /// <summary>
    /// Where to set a screen while a team-mate has the ball at the arc: halfway to the nearest opponent.
    /// </summary>
    public static Vector3 FindGoodOffencePosition(Character character)
        => Ball.Current.owner is { } holder && holder != character && holder.team == character.team
            && IsThreePointArea(holder)
            && GetCloseEnemyCharacter(character) is { } opponent
            && GetDistance(character, opponent) is <= 3 and float distance
                ? Approach.Straight(character.position, opponent.position, distance / 2)
                : Vector3.Zero;

    /// <summary>The point between an attacker and the ring from which a defender marks him.</summary>
    public static Vector3 GetSutableDepencePosition(Character depender, Character attacker)
        => attacker.position.YZero() + (ToRim(attacker) * depender.aiControl.aiCoreData.aiParameter.markDistance);

    public static bool VerifyDefencePosition(Character depender, Character attacker)
        => Vector3.Distance(GetSutableDepencePosition(depender, attacker), depender.position) < 0.7f;

    /// <summary>Somewhere along the arc, for an attack in a duel to begin at.</summary>
    public static Vector3 OpeningPlace() => PlaceOnArc(Rim - Vector3.UnitZ, aside: 1.2f);

    /// <summary>A place just behind the arc, at most so far round the ring from another, as an angle.</summary>
    public static Vector3 PlaceOnArc(Vector3 from, float aside)
    {
        Vector3 way = VectorEx.Normalize((from - Rim).YZero());
        Quaternion turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Chance.Play.Range(-aside, aside));
        return Rim + (Vector3.Transform(way, turn) * Chance.Play.Range(7.5f, 7.9f));
    }

    /// <summary>
    /// A place behind the arc, some steps aside from where a player is; never in a corner, and with a team-mate near only when
    /// there is no other.
    /// </summary>
    public static Vector3 PlaceAlongArc(Character character)
    {
        Vector3 place = default;
        for (int tries = 0; tries < 8; tries++)
        {
            place = PlaceOnArc(character.position, aside: 0.5f + (0.1f * tries));
            place = Rim.Z - place.Z > CornerDepth ? place : OpeningPlace();
            if (VectorEx.DistanceYZero(place, character.position) > SomeSteps && !IsTaken(character, place))
            {
                break;
            }
        }

        return place;
    }

    /// <summary>A team-mate stands where the player would go with the ball.</summary>
    public static bool IsTaken(Character character, Vector3 place) => HasMateNear(character, place, 2.5f);

    /// <summary>One of the places where players of this one's position like to stand.</summary>
    public static Vector3 GetSutablePosition(Character character)
        => PlaceFor(character.gamePosition, character.gamePosition);

    public static Character? FindGamePosition(List<Character> team, Character.GamePosition gamePoistion)
    {
        foreach (Character member in team)
        {
            if (member.gamePosition == gamePoistion)
            {
                return member;
            }
        }

        return null;
    }

    public static Vector3 RandomDirection() => RandomPoint(1, -1, 1);

    public static Vector3 RandomInsidePosiiton() => RandomPoint(4, 8, 10);

    public static Vector3 RandomOutSidePosiiton() => RandomPoint(6, 4, 6);

    public static Vector3 RandomPosiiton() => RandomPoint(6.5f, 4, 13);

    /// <summary>The way to a point, which is the straight one.</summary>
    public static List<Vector3> RequestDestWayPoints(Vector3 start, Vector3 dest) => [dest];

    /// <summary>The cell of the path grid, whose cells are a metre wide, that a point lies in.</summary>
    public static GridCell GetCellPoint(Vector3 vec) => new((int)(vec.X + 7.5f), (int)MathF.Abs(vec.Z - 14));

    /// <summary>Turns a path of cells, which is listed from its end, into points of the court.</summary>
    public static List<Vector3> OptimizeWayPoint(Vector3 startPos, Vector3 endPos, List<GridCell> paths)
    {
        List<Vector3> points = paths.ConvertAll(cell => new Vector3(cell.X - 7.5f, 0, 14 - cell.Y));
        points.Reverse();
        if (paths.Count is 1 or 2)
        {
            points.Add(endPos);
        }

        return points;
    }

    /// <summary>The map of the places for a kind of shot.</summary>
    internal static CourtMapInfo ShotMap(string info)
        => AIDataWarehouse.Instance.GetCourtMapByShootInfo(CourtMapInfo.ShotPosition, info) ?? CourtMapInfo.Blank;

    /// <summary>One of the places behind the arc that guards like best.</summary>
    internal static Vector3 GuardsPlace() => ShotMap(CourtMapInfo.ThreePoints).GetSuitablePosition(FavouriteCells);

    /// <summary>The first metres of the way to a point are free.</summary>
    internal static bool CanStepToward(Character character, Vector3 point, float metres)
        => IsMovable(
            character, character.position + (VectorEx.Normalize((point - character.position).YZero()) * metres));

    /// <summary>
    /// A place for a player of some position; big men take theirs from the map of the second position.
    /// </summary>
    internal static Vector3 PlaceFor(Character.GamePosition role, Character.GamePosition mapOfBigMen)
    {
        CourtMapInfo own = AIDataWarehouse.Instance.GetCourtMapByGamePosition(mapOfBigMen) ?? CourtMapInfo.Blank;
        return role switch
        {
            Character.GamePosition.C => own.GetSuitablePosition(FavouriteCells),
            Character.GamePosition.PF or Character.GamePosition.SF => own.GetSuitablePosition(ForwardCells),
            Character.GamePosition.PG or Character.GamePosition.SG => GuardsPlace(),
            _ => Vector3.Zero,
        };
    }

    private static Vector3 RandomPoint(float halfWidth, float fromZ, float toZ)
        => new(Chance.Play.Range(-halfWidth, halfWidth), 0, Chance.Play.Range(fromZ, toZ));
}
