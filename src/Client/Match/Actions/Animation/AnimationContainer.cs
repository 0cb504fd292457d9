using System.Collections;
using Quorra;
using Sideline;

namespace Zanra;

/// <summary>
/// Keeps a match's animation data: the recorded flights of the ball, and what is to be known of the clips that the
/// players' bodies can play.
/// </summary>
public sealed partial class AnimationContainer : Component
{
    public const string CHARACTER_ANIMATION_PATH_FORMAT = "Assets/ZanraGame/Res/CharacterAnimations/{0}/Assets/{1}";
    public const string DEFAULTS = "Defaults";
    public const string EQUIPS = "Equips";
    public const string FILE_FORMAT = "{0}@{1}.asset";

    private const string FlightsPath = "Assets/ZanraGame/Res/BallAnimations";
    private const string SharedClips = "Assets/ZanraGame/Res/CharacterAnimations/MD";
    private const string ClipsFormat = "Assets/ZanraGame/Res/CharacterAnimations/{0}/Data/{1}";

    /// <summary>
    /// Only one edition registers all equipped animations at once; the others take them as they are needed.
    /// </summary>
    public static readonly bool m_FullLoadCharAnim = !Define.m_bIngameOptimization;

    /// <summary>Equipped animations are loaded by the folder, never file by file.</summary>
    public static readonly bool m_useCharAnimLoadDiet;

    /// <summary>By body shape, the clips of equipped animations, as the characters' bodies load them.</summary>
    public readonly Dictionary<string, AnimationClip[]> m_animationClipsByBodyShape = [];

    /// <summary>By body shape, the records of equipped animations that wait to be needed.</summary>
    public readonly Dictionary<string, List<CharacterAnimation>> m_characterAnimationByBodyShape = [];

    private static bool RegistersEverything => m_FullLoadCharAnim || GameModeHelper.isNotMainMode;

    /// <summary>Has other threads read the flights, and the clips of everybody who plays.</summary>
    public static void ReadAhead(ZanraLobby2Game match)
    {
        AssetBundleLoader.ReadAhead(SharedClips);
        AssetBundleLoader.ReadAhead(FlightsPath);
        foreach (string bodyShape in BodyShapesOf(match))
        {
            AssetBundleLoader.ReadAhead(string.Format(ClipsFormat, bodyShape, DEFAULTS));
            AssetBundleLoader.ReadAhead(string.Format(ClipsFormat, bodyShape, EQUIPS));
        }
    }

    /// <summary>Loads everything that the match needs, over several frames.</summary>
    public IEnumerator Initialization(ZanraLobby2Game xmlData)
    {
        AssetResourceRequest<List<BallAnimation>> flights =
            AssetBundleLoader.LoadAllAssetAsync<BallAnimation>(FlightsPath);
        while (!flights.isDone)
        {
            yield return null;
        }

        foreach (BallAnimation flight in flights.data ?? [])
        {
            ballAnims.TryAdd(flight.name, flight);
        }

        _flights = ballAnims.Values.ToLookup(flight => flight.type);

        ClearAnimationData(false);
        foreach (string bodyShape in BodyShapesOf(xmlData).Where(bodyShape => !charAnims.ContainsKey(bodyShape)))
        {
            yield return LoadBodyShape(bodyShape);
        }

        CharacterAnimationLoadTable.SetAnimRows();
        yield return null;
    }

    /// <summary>Forgets what only the making of the characters needs.</summary>
    /// <param name="_bClearUnusedMemory">For scripts: the memory comes back by itself, and without a pause.</param>
    public void ClearAnimationData(bool _bClearUnusedMemory)
    {
        m_animationClipsByBodyShape.Clear();
        m_characterAnimationByBodyShape.Clear();
    }

    /// <summary>
    /// Registers an equipped animation and answers its clip; none when there is none, or when all are registered.
    /// </summary>
    public AnimationClip? LoadCharEquipAnim(string _bodyShape, string animName)
    {
        if (RegistersEverything
            || !charAnims.TryGetValue(_bodyShape, out Dictionary<string, CharacterAnimation>? known))
        {
            return null;
        }

        string name = animName.ToLowerInvariant();
        return TakeEquipped(known, _bodyShape, name, name)
            ?? TakeEquipped(known, _bodyShape, name, EquippedName(_bodyShape, animName));
    }

    /// <summary>Loads the animations of body shapes that join later, at once.</summary>
    public void ResetCharacterAnimationWithNewBodyShapes(string[] bodyShapes)
    {
        m_characterAnimationByBodyShape.Clear();
        foreach (string bodyShape in bodyShapes)
        {
            if (charAnims.ContainsKey(bodyShape))
            {
                continue;
            }

            Dictionary<string, CharacterAnimation> known = [];
            charAnims.Add(bodyShape, known);
            AddAll(known, LoadAll(bodyShape, DEFAULTS));
            List<CharacterAnimation> equipped = LoadAll(bodyShape, EQUIPS);
            m_characterAnimationByBodyShape.TryAdd(bodyShape, equipped);
            if (RegistersEverything)
            {
                AddAll(known, equipped);
            }
        }
    }

    /// <summary>Loads one animation from its own file.</summary>
    /// <returns>Whether it is new.</returns>
    public bool LoadCharacterAnimation(string bodyShape, string clipName)
    {
        if (string.IsNullOrEmpty(bodyShape) || string.IsNullOrEmpty(clipName))
        {
            return false;
        }

        bool isDefault = CharacterAnimationLoadTable.isDefaultAnim(clipName);
        string folder = FolderOf(bodyShape, isDefault ? DEFAULTS : EQUIPS);
        string path = $"{folder}/{(isDefault ? $"{clipName}.asset" : string.Format(FILE_FORMAT, bodyShape, clipName))}";
        if (AssetBundleLoader.LoadAsset<CharacterAnimation>(folder, path) is not { } animation
            || !charAnims.TryGetValue(bodyShape, out Dictionary<string, CharacterAnimation>? known)
            || known.ContainsValue(animation))
        {
            return false;
        }

        _missing.Clear();
        known[clipName.ToLowerInvariant()] = animation;
        return true;
    }

    private static IEnumerable<string> BodyShapesOf(ZanraLobby2Game match)
        => match.characters.Select(player => CharacterTable.Find_id((int)player.model)?.bodyShape).OfType<string>()
            .Distinct();

    private static string FolderOf(string bodyShape, string folder)
        => string.Format(CHARACTER_ANIMATION_PATH_FORMAT, bodyShape, folder);

    private static string EquippedName(string bodyShape, string name) => $"{bodyShape}@{name}".ToLowerInvariant();

    private static List<CharacterAnimation> LoadAll(string bodyShape, string folder)
        => AssetBundleLoader.LoadAllAsset<CharacterAnimation>(FolderOf(bodyShape, folder)) ?? [];

    private static AssetResourceRequest<List<CharacterAnimation>> LoadAllAsync(string bodyShape, string folder)
        => AssetBundleLoader.LoadAllAssetAsync<CharacterAnimation>(FolderOf(bodyShape, folder));

    /// <summary>A clip of the character may have the rim play one of its own.</summary>
    private static void PrepareRim(CharacterAnimation animation)
    {
        if (Stage.Instance != null && animation.clip is { } clip)
        {
            Stage.Current.InitializeRim(clip.Name);
        }
    }

    private static void Prepare(List<CharacterAnimation> animations)
    {
        foreach (CharacterAnimation animation in animations)
        {
            animation.initialize();
            PrepareRim(animation);
        }
    }

    private void AddAll(Dictionary<string, CharacterAnimation> known, List<CharacterAnimation> animations)
    {
        _missing.Clear();
        foreach (CharacterAnimation animation in animations)
        {
            known.TryAdd(animation.Name.ToLowerInvariant(), animation);
        }
    }

    private IEnumerator LoadBodyShape(string bodyShape)
    {
        Dictionary<string, CharacterAnimation> known = [];
        charAnims.Add(bodyShape, known);
        AssetResourceRequest<List<CharacterAnimation>> defaults = LoadAllAsync(bodyShape, DEFAULTS);
        while (!defaults.isDone)
        {
            yield return null;
        }

        Prepare(defaults.data ?? []);
        AddAll(known, defaults.data ?? []);

        AssetResourceRequest<List<CharacterAnimation>> equips = LoadAllAsync(bodyShape, EQUIPS);
        while (!equips.isDone)
        {
            yield return null;
        }

        List<CharacterAnimation> equipped = equips.data ?? [];
        m_characterAnimationByBodyShape.TryAdd(bodyShape, equipped);
        if (RegistersEverything)
        {
            Prepare(equipped);
            AddAll(known, equipped);
        }
    }

    private AnimationClip? TakeEquipped(
        Dictionary<string, CharacterAnimation> known, string bodyShape, string name, string assetName)
    {
        if (known.TryGetValue(assetName, out CharacterAnimation? animation))
        {
            return animation.clip;
        }

        animation = m_characterAnimationByBodyShape.GetValueOrDefault(bodyShape)
            ?.Find(each => each.Name.Equals(assetName, StringComparison.OrdinalIgnoreCase));
        if (animation is null)
        {
            return null;
        }

        _missing.Clear();
        animation.initialize();
        known[name] = animation;
        PrepareRim(animation);
        return animation.clip;
    }
}
