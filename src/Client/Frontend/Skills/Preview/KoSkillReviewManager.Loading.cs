using System.Collections;
using Sideline;
using static SkillReviewDatas;

/// <content>The way to the preview and back.</content>
public sealed partial class KoSkillReviewManager
{
    private const string Setting = "SKILL";
    private const string Home = "gameSkillManager";
    private const string Court = "assets/zanragame/scenes/preview000.scene";
    private const string SoundsPath = "assets/zanralobby/res2/prefabs/skillreview/SoundManager.prefab";

    /// <summary>What the scene is to show when it has loaded.</summary>
    private static (bool MyCharacter, int Type, StudySkillData Skill, CharacterData? Character)? s_wish;

    /// <summary>Leaves the lobby for the preview of a skill, unless a match may call the player.</summary>
    public static void ExibitCharacterSkill(
        bool myCharacter, int type, StudySkillData skill, CharacterData? character)
    {
        if (!LobbyGuard.CanLeave())
        {
            return;
        }

        s_wish = (myCharacter, type, skill, character);
        UISceneMgr.instance.LoadSceneAsync(
            Home, SceneLoading.LoadingType.FadeInOut, Asyc_LoadDone_action: SceneLoadDone);
    }

    public static void SceneLoadDone()
    {
        if (s_wish is { } wish)
        {
            Scene.Find<KoSkillReviewManager>()?.SetData(wish.MyCharacter, wish.Type, wish.Skill, wish.Character);
        }
    }

    /// <summary>Goes back to the screen from which the player came.</summary>
    public void Leave() => UISceneMgr.instance.LoadSceneAsync("gameMain", SceneLoading.LoadingType.FadeInOut);

    /// <summary>Has a court beside this scene.</summary>
    public IEnumerator SetStage()
    {
        if (KoSkillReviewStage.instance is null)
        {
            yield return Scene.Add(Court, Pace.Gradual);
        }

        while (KoSkillReviewStage.instance is null)
        {
            yield return null;
        }
    }

    /// <inheritdoc/>
    protected override void OnStart() => Run(Begin());

    private IEnumerator Begin()
    {
        loading.Object.Active = true;
        loading.setProgress(80);
        if (CharacterDataManager.characterList.Count == 0)
        {
            HeroDataManager.LoadWithoutLobby();
        }

        while (SkillReviewDatas.instance.characters.Count == 0)
        {
            yield return null;
        }

        yield return SetStage();
        loading.setProgress(90);
        try
        {
            TakeStage(KoSkillReviewStage.instance!);
        }
        finally
        {
            loading.Object.Active = false;
        }
    }

    /// <summary>
    /// A developer who has opened the scene by itself sees the first skill of all, or the one that the setting SKILL
    /// names.
    /// </summary>
    private void TakeStage(KoSkillReviewStage stage)
    {
        (modelRoot, targetRim, mainCamera) = (stage.modelRoot, stage.targetRim, stage.mainCamera);
        _sounds = AssetBundleLoader.LoadPrefab(SoundsPath)?.Copy<KoSkillReviewSoundManager>(Object);
        if (_sounds?.bgm is { } music)
        {
            AudioManager.Instance.PlayBGM(music, loop: true, AudioManager.IsPlayBGM);
        }

        if (data is null)
        {
            (CharacterItem item, AnimationItem motion) = SkillReviewDatas.instance.characters.Values
                .SelectMany(each => each.animations.Select(motion => (each, motion)))
                .OrderByDescending(each => $"{each.motion.skillId}" == Environment.GetEnvironmentVariable(Setting))
                .First();
            characterData = CharacterDataManager.instance.GetCharacterDataByID(item.charId);
            data = new() { id = motion.skillId, isVimorSkill = motion.skillId == characterData?.burstID };
        }

        ShowSkill();
    }
}
