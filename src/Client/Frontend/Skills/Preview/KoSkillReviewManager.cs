using System.Numerics;
using Sideline;
using Zanra;
using static SkillReviewDatas;

/// <summary>
/// Shows what a skill looks like: a character plays it again and again on a court of its own, the ball flies as it
/// would in a match, and a pad shows what to press.
/// </summary>
public sealed partial class KoSkillReviewManager : Component
{
    private const string JumpShot = "jumpshot";
    private const string BallBone = "Ball_Point";
    private const string BallPath = "assets/zanralobby/res2/prefabs/ball/ball.prefab";
    private const string FirePath = "assets/zanralobby/res2/prefabs/skillreview/VimorHuo.prefab";

    /// <summary>What flies after a motion, and whether it scores.</summary>
    private static readonly Dictionary<AnimationType, (KoBallAnim.Type Kind, bool Scores)> s_flights = new()
    {
        [AnimationType.Dunk] = (KoBallAnim.Type.DUNK, true),
        [AnimationType.Layup] = (KoBallAnim.Type.LAYUP, true),
        [AnimationType.Pass] = (KoBallAnim.Type.PASS_CHEST, false),
        [AnimationType.PassAlleyoop] = (KoBallAnim.Type.PASS_ALLEYOOP, false),
        [AnimationType.JumpShot] = (KoBallAnim.Type.RANGE_SHOOT, true),
        [AnimationType.Rebound] = (KoBallAnim.Type.REBOUND, true),
        [AnimationType.ChipOut] = (KoBallAnim.Type.CHIPOUT, false),
    };

    /// <summary>
    /// What carries the places of the camera. It goes along with the character, who may be far from the rim.
    /// </summary>
    public Transform Places = null!;

    /// <summary>Where the camera can stand.</summary>
    public List<Transform> camTram = [];
    public KoSkillControl skillControl = null!;
    public KoUISkillMgrLoading loading = null!;
    public Label Title = null!;

    /// <summary>What to press.</summary>
    public Label Press = null!;

    private KoSkillReviewSoundManager? _sounds;
    private Animator? charModel;
    private SceneObject? ball;

    /// <summary>Burns around him during a special move.</summary>
    private SceneObject? vimorEffect;

    public enum EnumSkillType
    {
        None = 0,
        Skill = 1,
        Vimor = 2,
    }

    /// <summary>What carries the character; none until the court is there.</summary>
    public Transform? modelRoot { get; private set; }

    public Transform? targetRim { get; private set; }

    public Camera? mainCamera { get; private set; }

    /// <summary>The skill.</summary>
    public StudySkillData? data { get; private set; }

    public CharacterData? characterData { get; private set; }

    /// <summary>What the caller said; nothing depends on it.</summary>
    public int type { get; private set; }

    public bool myCharacter { get; private set; }

    public EnumSkillType skillType { get; private set; }

    /// <summary>Empty until it is known.</summary>
    public string bodyType { get; private set; } = "";

    /// <summary>The motion of the skill; none for one that has no preview.</summary>
    public AnimationItem? skillAnim { get; private set; }

    /// <summary>What is to be known of its clip.</summary>
    public CharacterAnimation? charAnim { get; private set; }

    /// <summary>The flight that follows it.</summary>
    public KoBallAnim? preLoadBallAnim { get; private set; }

    /// <summary>Shows a skill, at once or as soon as the court is there.</summary>
    public void SetData(bool myCharacter, int type, StudySkillData skill, CharacterData? character)
    {
        Reset();
        (this.myCharacter, this.type, data, skillType) = (myCharacter, type, skill, EnumSkillType.Skill);
        characterData = character ?? CharacterDataManager.instance.GetCharacterDataByID(Ko_GameMyCharacters.charID);
        if (modelRoot is not null)
        {
            ShowSkill();
        }
    }

    /// <summary>Plays it again.</summary>
    public void UpdateUI() => PlayCharacterSkillAnim();

    /// <summary>Forgets the skill.</summary>
    public void Reset()
    {
        (skillAnim, charAnim, preLoadBallAnim, ballAnim) = (null, null, null, null);
        (bodyType, ballOutTime, playingBallSound, ballEventIndex) = ("", double.PositiveInfinity, false, 0);
    }

    /// <summary>The flight for a motion; one that names a distance has it begin there.</summary>
    public static KoBallAnim? GetBallAnimation(AnimationItem motion)
    {
        const float Certain = 100;
        return !s_flights.TryGetValue(motion.type, out (KoBallAnim.Type Kind, bool Scores) flight) ? null
            : motion.offset == Vector3.Zero ? KoBallAnim.Find(flight.Kind, flight.Scores, Certain)
            : KoBallAnim.Find(flight.Kind, KoBallAnim.shootArcCenter - motion.offset, flight.Scores, Certain);
    }

    public static CharacterAnimation? FindCharAnimation(string bodyType, string clipName)
        => KoAnimManager.instance.FindCharAnim(bodyType, clipName);

    /// <summary>A named moment of a clip, or none.</summary>
    public static CharacterAnimation.Event? AnimEvent(string bodyType, string clipName, string eventName)
        => FindCharAnimation(bodyType, clipName)?.FindEvent(eventName);

    /// <summary>All that a body can play: the match's clips.</summary>
    public static AnimatorController? LoadController(string bodyType) => CharacterFigure.ControllerOf(bodyType);

    public static AnimationClip? GetClip(string bodyType, string clipName)
        => LoadController(bodyType)?.FindClip(clipName);

    /// <summary>Where he has to stand for the ball to leave his hands where its flight begins.</summary>
    public static Vector3 GetModelPosition(KoBallAnim? flight, CharacterAnimation? clip)
    {
        if (clip is null)
        {
            return Vector3.Zero;
        }

        return flight is null || ReleaseOf(clip) is not { } release
            ? new Vector3(0, 0, 8)
            : KoVectorEx.Y_Zero(flight.startPosition)
                + KoVectorEx.Y_Zero(clip.GetRootPosition(0) - clip.GetRootPosition(release.time));
    }

    /// <summary>The body of a character in what he wears, or none.</summary>
    public static Template? LoadModel(CharacterData character)
    {
        string path = CharacterFigure.PathOf(character);
        Template? model = AssetBundleLoader.LoadPrefab(path);
        if (model is null)
        {
            Log.Warning($"Character model null: path={path}");
        }

        return model;
    }

    /// <summary>Puts somebody onto the court, with a ball.</summary>
    public void LoadCharacterModel(int id)
    {
        bodyType = SkillReviewDatas.instance.GetCharBodyTypeByID(id);
        if (bodyType.Length == 0)
        {
            return;
        }

        charModel.OrNull()?.Object.DestroyNow();
        ball.OrNull()?.DestroyNow();
        vimorEffect.OrNull()?.DestroyNow();
        if (CharacterDataManager.instance.GetCharacterDataByID(id) is not { } character
            || LoadModel(character)?.Copy<Animator>(modelRoot!.Object) is not { } body)
        {
            return;
        }

        charModel = body;
        body.Controller = LoadController(bodyType);
        body.Watched = "";
        body.Object.Add<KoSkillReviewAnimEventHandler>().sounds = _sounds;
        ball = AssetBundleLoader.LoadPrefab(BallPath)?.Copy(body.Find(BallBone));
        if (data is { isVimorSkill: true })
        {
            vimorEffect = AssetBundleLoader.LoadPrefab(FirePath)?.Copy(modelRoot!.Object);
            vimorEffect.OrNull()?.Active = false;
        }
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        charModel.OrNull()?.Object.Destroy();
        ball.OrNull()?.Destroy();
    }

    /// <summary>When the ball leaves the hands, or is touched by them.</summary>
    private static CharacterAnimation.Event? ReleaseOf(CharacterAnimation? clip)
        => clip?.FindEvent("ball_out") ?? clip?.FindEvent("ball_in");

    private void ShowSkill()
    {
        int id = characterData?.characterID ?? 0;
        int skill = SkillStep.Of(data?.id ?? 0).Skill;
        skillAnim = SkillReviewDatas.instance.GetAnimItemClipBySkillID(id, skill);
        if (skillAnim is { } motion)
        {
            bodyType = SkillReviewDatas.instance.GetCharBodyTypeByID(id);
            preLoadBallAnim = GetBallAnimation(motion);
            charAnim = FindCharAnimation(bodyType, motion.clipName) ?? FindCharAnimation(bodyType, JumpShot);
        }

        Title.Text = SkillText.NameOf(skill);
        Press.Text = SkillText.DescriptionOf(skill).Split('*')[0];
        LoadCharacterModel(id);
        PlayCharacterSkillAnim();
    }
}
