/*
 * Keeps one list of the match's ball flights, wrapped for the lobby, and draws from it by name or
 * by kind, outcome and chance. The first use of the shared instance copies a prefab, whose
 * creation registers the component and fills the list. Searches by kind filter the list and then
 * pick one candidate at random, so the same question may get different answers. Character clips
 * are not kept here but asked of the engine's assets at each call. A search that fails logs a
 * warning and gives null, so callers must expect null.
 */
using System.Numerics;
using Sideline;
using Zanra;
using Type = KoBallAnim.Type;

/// <summary>The flights and clips that the lobby shows skills with: those of the match.</summary>
public sealed class KoAnimManager : Component
{
    private const string TemplatePath = "assets/zanralobby/skillreview/resources/KoAnimManager.prefab";
    private const string FlightsPath = "Assets/ZanraGame/Res/BallAnimations";
    private const string SharedShape = "MD";

    /// <summary>
    /// Also the filter for loading: a flight whose kind has no entry is left out of the list. Near
    /// shots share a kind with range shots, and near layups with layups, so a draw can mix them.
    /// </summary>
    private static readonly Dictionary<BallBehaviour.Type, Type> s_types = new()
    {
        [BallBehaviour.Type.RANGE_SHOOT] = Type.RANGE_SHOOT,
        [BallBehaviour.Type.NEAR_SHOT] = Type.RANGE_SHOOT,
        [BallBehaviour.Type.DUNK] = Type.DUNK,
        [BallBehaviour.Type.LAYUP] = Type.LAYUP,
        [BallBehaviour.Type.LAYUP_NEAR] = Type.LAYUP,
        [BallBehaviour.Type.JUMPBALL] = Type.JUMPBALL,
        [BallBehaviour.Type.PASS_CHEST] = Type.PASS_CHEST,
        [BallBehaviour.Type.PASS_BOUND] = Type.PASS_BOUND,
        [BallBehaviour.Type.PASS_OVERHEAD] = Type.PASS_OVERHEAD,
        [BallBehaviour.Type.PASS_ALLEYOOP] = Type.PASS_ALLEYOOP,
        [BallBehaviour.Type.PASS_SHORT] = Type.PASS_SHORT,
        [BallBehaviour.Type.CHIPOUT] = Type.CHIPOUT,
    };

    private static KoAnimManager? instance_;

    public List<KoBallAnim> ballAnims = [];

    public static KoAnimManager instance
    {
        get
        {
            if (instance_ == null)
            {
                // The copy's result is not needed, because OnCreated sets instance_. It has to run
                // before Copy returns, or the getter would hand out null.
                AssetBundleLoader.Copy<KoAnimManager>(TemplatePath);
            }

            return instance_!;
        }
    }

    public KoBallAnim? FindBallAnim(string name)
    {
        // If two flights share a name, the one loaded first wins.
        KoBallAnim? found = ballAnims.Find(flight => flight.name == name);
        if (found is null)
        {
            Log.Warning($"can't find BallAnimation: name={name}");
        }

        return found;
    }

    /// <summary>Any flight of a kind that may be thrown from a place, with its outcome and its chance.</summary>
    public KoBallAnim? FindBallAnim(Type type, Vector3 position, bool goalIn, float goalInPercent) => Draw(
        Candidates(type, goalIn, goalInPercent).FindAll(flight => flight.InsideShootArc(position)),
        $"type={type}, startPos={position}, goalIn={goalIn}, goalInPercent={Math.Clamp(goalInPercent, 0, 100)}");

    /// <summary>Any flight of a kind, with its outcome and its chance.</summary>
    public KoBallAnim? FindBallAnim(Type type, bool goalIn, float goalInPercent) => Draw(
        Candidates(type, goalIn, goalInPercent),
        $"type={type}, goalIn={goalIn}, goalInPercent={Math.Clamp(goalInPercent, 0, 100)}");

    /// <summary>The record of a clip for a body shape, or for everybody, or none.</summary>
    public CharacterAnimation? FindCharAnim(string bodyType, string clipName)
    {
        if (string.IsNullOrEmpty(clipName))
        {
            return null;
        }

        // Each Find tries two folders, so the character's own shape is exhausted, defaults
        // included, before the shared shape is tried.
        CharacterAnimation? found = Find(bodyType, clipName) ?? Find(SharedShape, clipName);
        if (found is null)
        {
            Log.Warning($"can't find CharacterAnimation: {bodyType}@{clipName}");
        }

        return found;
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        instance_ = this;
        // A load that gives null leaves an empty list. The filter must come before the wrapping,
        // since looking up a missing kind would throw.
        ballAnims =
        [
            .. (AssetBundleLoader.LoadAllAsset<BallAnimation>(FlightsPath) ?? [])
                .Where(flight => s_types.ContainsKey(flight.type))
                .Select(flight => new KoBallAnim(flight, s_types[flight.type])),
        ];
    }

    private static KoBallAnim? Draw(List<KoBallAnim> candidates, string wish)
    {
        if (candidates.Count > 0)
        {
            return candidates[Chance.Show.Range(0, candidates.Count)];
        }

        Log.Warning($"can't find BallAnimation. {wish}");
        return null;
    }

    private List<KoBallAnim> Candidates(Type type, bool goalIn, float goalInPercent)
    {
        // A chance of 120 is searched as 100. Both bounds are inclusive, so at 50 a flight for 0
        // to 50 and one for 50 to 100 are both candidates.
        float percent = Math.Clamp(goalInPercent, 0, 100);
        return ballAnims.FindAll(flight => flight.type == type && flight.goalIn == goalIn
            && flight.goalInPercentMin <= percent && percent <= flight.goalInPercentMax);
    }

    private static CharacterAnimation? Find(string shape, string clipName)
    {
        string folder = string.Format(AnimationContainer.CHARACTER_ANIMATION_PATH_FORMAT, shape, "");
        IAssetSource? assets = Engine.Current.Assets;
        return assets?.Load<CharacterAnimation>($"{folder}{AnimationContainer.EQUIPS}/{shape}@{clipName}.asset")
            ?? assets?.Load<CharacterAnimation>($"{folder}{AnimationContainer.DEFAULTS}/{clipName}.asset");
    }
}
