using Sideline;

namespace Zanra;

/// <content>
/// The clips that the player's body can play: everybody's, those of his build, and those of his skills.
/// </content>
public sealed partial class Character
{
    private const string CommonBodyShape = "MD";
    private const string AnimationPath = "Assets/ZanraGame/Res/CharacterAnimations/";
    private const string BaseController = AnimationPath + "MD/MD_controller.controller";

    // The files of a build's own clips are named after the clip that they replace, and this many letters more.
    private const int EndingLength = 5;

    /// <summary>The states of a build: the common ones, with the clips that it plays in its own way.</summary>
    public static AnimatorController? LoadController(Character character, string bodyShape)
    {
        AnimatorController? common = AssetBundleLoader.LoadAsset<AnimatorController>(BaseController);
        if (common is null || bodyShape == CommonBodyShape)
        {
            return common;
        }

        AnimatorOverrideController controller = new(bodyShape + "_controller", common);
        Replace(controller, LoadClips(bodyShape, "Defaults"));
        if (Animations is not { } container)
        {
            return controller;
        }

        if (!container.m_animationClipsByBodyShape.TryGetValue(bodyShape, out AnimationClip[]? equips))
        {
            equips = LoadClips(bodyShape, "Equips");
            container.m_animationClipsByBodyShape.Add(bodyShape, equips);
        }

        if (AnimationContainer.m_FullLoadCharAnim || GameModeHelper.isNotMainMode)
        {
            Replace(controller, equips);
        }

        return controller;
    }

    public AnimatorController? GetAnimatorController()
        => model.OrNull()?.GetInChildren<Animator>(inactiveToo: true)?.Controller;

    /// <summary>Takes the clips of a skill in. Level 0 takes those of every level.</summary>
    public static void LoadEquipAnims(
        Character character, AnimatorController? controller, string bodyShape, int skillID, int level)
    {
        if (GameModeHelper.isNotMainMode
            && CharacterAnimationLoadTable.Find_skill_id(skillID) is { } first
            && Stage.Instance is { } stage)
        {
            stage.InitializeRim(first.animation_name);
        }

        if (!CharacterAnimationLoadTable.animRows.TryGetValue(skillID, out List<CharacterAnimationLoadTable.Row>? rows))
        {
            return;
        }

        foreach (CharacterAnimationLoadTable.Row row in rows)
        {
            if (skillID <= 0 || level <= 0 || IsForLevel(row.level, level))
            {
                LoadEquipAnim_withOverride(controller as AnimatorOverrideController, bodyShape, row.animation_name);
            }
        }
    }

    /// <summary>Takes one clip of a skill in.</summary>
    public static AnimationClip? LoadEquipAnim_withOverride(
        AnimatorOverrideController? controller, string bodyShape, string animName)
    {
        if (AnimationContainer.m_FullLoadCharAnim || GameModeHelper.isNotMainMode || Animations is not { } container)
        {
            return null;
        }

        AnimationClip? clip = container.LoadCharEquipAnim(bodyShape, animName);
        if (controller is null)
        {
            return clip;
        }

        clip ??= Array.Find(
            container.m_animationClipsByBodyShape.GetValueOrDefault(bodyShape, []),
            each => ReplacedBy(each) == animName);
        if (clip is not null)
        {
            controller[animName] = clip;
        }

        return clip;
    }

    /// <summary>A clip as a build's own file has it.</summary>
    public static AnimationClip? FromMDClip(string bodyShape, string clipName)
        => AssetBundleLoader.LoadAsset<AnimationClip>(
            $"{AnimationPath}{bodyShape}/{bodyShape}@{clipName.Replace("mForward_", "")}.FBX");

    private static AnimationContainer? Animations => GameManager.Instance?.animationContainer.OrNull();

    private static string BundleOf(string bodyShape, string kind) => $"{AnimationPath}{bodyShape}/Data/{kind}";

    private static AnimationClip[] LoadClips(string bodyShape, string kind)
        => [.. AssetBundleLoader.LoadAllAsset<AnimationClip>(BundleOf(bodyShape, kind)) ?? []];

    private static string ReplacedBy(AnimationClip clip) => clip.Name[..Math.Max(0, clip.Name.Length - EndingLength)];

    private static void Replace(AnimatorOverrideController controller, AnimationClip[] clips)
    {
        foreach (AnimationClip clip in clips)
        {
            controller[ReplacedBy(clip)] = clip;
        }
    }

    /// <summary>Levels are listed as "{2,3}"; an empty list means all of them.</summary>
    private static bool IsForLevel(string levels, int level)
        => levels.Length == 0
            || levels.Split(['{', ',', '}'], StringSplitOptions.RemoveEmptyEntries).Contains(level.ToString());
}
