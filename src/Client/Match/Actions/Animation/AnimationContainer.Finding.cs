using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Finding clips by name, and flights by what they are needed for.</content>
public sealed partial class AnimationContainer
{
    /// <summary>The body shape whose clips serve everybody who has none of his own.</summary>
    private const string SharedBodyShape = "MD";

    /// <summary>What flies where no flight was recorded for a place.</summary>
    private const string LastResort = "shoot_under_f105";

    public Mode mode;

    /// <summary>The flight that every search by type finds while searching is switched off.</summary>
    public string fixedAnimation = "";

    /// <summary>Flights by name, in the order of loading.</summary>
    public readonly OrderedDictionary<string, BallAnimation> ballAnims = [];

    /// <summary>By body shape, records by name in lower case and by every other spelling that was asked for.</summary>
    public readonly Dictionary<string, Dictionary<string, CharacterAnimation>> charAnims = [];

    private readonly List<BallAnimation> _candidates = [];
    private ILookup<BallBehaviour.Type, BallAnimation> _flights = Enumerable.Empty<BallAnimation>().ToLookup(flight => flight.type);

    /// <summary>
    /// What was looked for in vain, so that asking every frame costs nothing. Every new record clears it.
    /// </summary>
    private readonly HashSet<(string BodyShape, string Name)> _missing = [];

    public enum Mode
    {
        Default = 0,
        BallAnimFixed = 1,
    }

    /// <summary>The record of a clip for a body shape, or for everybody, or none.</summary>
    public CharacterAnimation? FindCharAnim(string bodyShape, string name)
        => FindCharAnimLazily(bodyShape, name) ?? FindCharAnimLazily(SharedBodyShape, name);

    /// <summary>Has every search by type find one flight.</summary>
    public void DisableBallAnimFind(string _fixedAnimation)
    {
        fixedAnimation = _fixedAnimation;
        mode = Mode.BallAnimFixed;
    }

    public void EnableBallAnimFind() => mode = Mode.Default;

    // Scripts know the five forms by their order.

    /// <summary>The flight of a name, or none.</summary>
    public BallAnimation? FindBallAnim(string animName)
        => string.IsNullOrEmpty(animName) ? null : ballAnims.GetValueOrDefault(animName);

    /// <summary>A flight by the court cell that it begins in.</summary>
    public BallAnimation? FindBallAnim(Vector3 position, bool goalIn, BallBehaviour.Type type)
    {
        if (mode == Mode.BallAnimFixed)
        {
            return FindBallAnim(fixedAnimation);
        }

        if (FindCell(position) is not { } cell)
        {
            return FindBallAnim(LastResort);
        }

        _candidates.Clear();
        List<float> weights = [];
        foreach (BallAnimation flight in ballAnims.Values)
        {
            if (flight.goalIn != goalIn || !Serves(flight.type, type))
            {
                continue;
            }

            foreach (Stage.GroupStruct entry in flight.group ?? [])
            {
                if (entry.group == cell.group && entry.index == cell.index)
                {
                    _candidates.Add(flight);
                    weights.Add(entry.percent);
                }
            }
        }

        int index = _candidates.Count == 0 ? 0 : RandomEx.FixedRange([.. weights]);
        return index < _candidates.Count ? _candidates[index] : FindBallAnim(LastResort);
    }

    public BallAnimation? FindBallAnim(BallBehaviour.Type type, uint level)
    {
        if (mode == Mode.BallAnimFixed)
        {
            return FindBallAnim(fixedAnimation);
        }

        _candidates.Clear();
        foreach (BallAnimation flight in _flights[type])
        {
            if (flight.level <= level)
            {
                _candidates.Add(flight);
            }
        }

        return Draw();
    }

    public BallAnimation? FindBallAnim(BallBehaviour.Type type) => FindBallAnim(type, uint.MaxValue);

    /// <summary>A flight for a shot from a place, with its outcome and its chance.</summary>
    public BallAnimation? FindBallAnim(
        BallBehaviour.Type type, uint level, Vector3 startPos, bool goalIn, float goalInPercent)
    {
        if (mode == Mode.BallAnimFixed)
        {
            return FindBallAnim(fixedAnimation);
        }

        float percent = Math.Clamp(goalInPercent, 0, 100);
        _candidates.Clear();
        foreach (BallAnimation flight in _flights[type])
        {
            if (flight.level <= level && flight.goalIn == goalIn
                && flight.goalInPercentMin <= percent && percent <= flight.goalInPercentMax
                && flight.InsideShootArc(startPos))
            {
                _candidates.Add(flight);
            }
        }

        return Draw() ?? FindNearest(type, startPos, goalIn);
    }

    /// <summary>A flight for a pass over a distance.</summary>
    public BallAnimation? FindPassBallAnim(BallBehaviour.Type type, float curDistance)
    {
        List<PassSelectTable.Row> rows = PassSelectTable.FindAll_range(curDistance, type);
        return rows.Count == 0 ? null : FindBallAnim(rows[Chance.Play.Range(0, rows.Count)].name);
    }

    /// <summary>Shots from afar and from close by may use each other's flights.</summary>
    private static bool Serves(BallBehaviour.Type flight, BallBehaviour.Type asked)
        => IsShot(asked) ? IsShot(flight) : flight == asked;

    private static bool IsShot(BallBehaviour.Type type)
        => type is BallBehaviour.Type.RANGE_SHOOT or BallBehaviour.Type.NEAR_SHOT;

    /// <summary>The first cell around the rim that a place lies in, nearest ring first in each sector.</summary>
    private static Stage.GroupStruct? FindCell(Vector3 position)
    {
        Vector3 rim = Stage.Current.rim.Position.YZero();
        Stage.GroupStruct[,] cells = Stage.Current.groupItems;
        for (int group = 1; group < cells.GetLength(0); group++)
        {
            for (int index = 0; index < cells.GetLength(1); index++)
            {
                Stage.GroupStruct cell = cells[group, index];
                if (VectorEx.PointInArc(rim, cell.radius, cell.angle, cell.angle * 0.5f, position.YZero()))
                {
                    return cell;
                }
            }
        }

        return null;
    }

    /// <summary>The flight of a type and outcome that begins nearest to a place: a shot always flies.</summary>
    private BallAnimation? FindNearest(BallBehaviour.Type type, Vector3 startPos, bool goalIn)
    {
        Log.WarnOnce($"No {type} flight fits every shot (scores: {goalIn}): the nearest one is taken.");
        BallAnimation? nearest = null;
        float least = float.PositiveInfinity;
        foreach (BallAnimation flight in _flights[type])
        {
            float distance = VectorEx.DistanceYZero(flight.startPosition, startPos);
            if (flight.goalIn == goalIn && distance < least)
            {
                nearest = flight;
                least = distance;
            }
        }

        return nearest;
    }

    private BallAnimation? Draw()
        => _candidates.Count == 0 ? null : _candidates[Chance.Play.Range(0, _candidates.Count)];

    private CharacterAnimation? FindCharAnimLazily(string bodyShape, string name)
    {
        if (string.IsNullOrEmpty(name) || _missing.Contains((bodyShape, name))
            || !charAnims.TryGetValue(bodyShape, out Dictionary<string, CharacterAnimation>? known))
        {
            return null;
        }

        if (known.TryGetValue(name, out CharacterAnimation? animation))
        {
            return animation;
        }

        if (known.TryGetValue(name.ToLowerInvariant(), out animation)
            || known.TryGetValue(EquippedName(bodyShape, name), out animation))
        {
            known.Add(name, animation);
        }
        else
        {
            _missing.Add((bodyShape, name));
        }

        return animation;
    }
}
