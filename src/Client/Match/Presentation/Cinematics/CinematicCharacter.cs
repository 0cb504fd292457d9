using Sideline;
using Model = Zanra.CinematicController.Model;

namespace Zanra;

/// <summary>A part in a film. It carries a player's model, whose own animator plays what the cues say.</summary>
public partial class CinematicCharacter : Component
{
    public Team team;

    /// <summary>The film that he plays in.</summary>
    public CinematicScene.Type cinematicType;

    /// <summary>He holds a ball.</summary>
    public bool isBallAnimation;

    public CinematicNameTag? nameTag;

    /// <summary>He was cast for the film that is being prepared.</summary>
    public bool isAssigned;

    private const string BallPath = "assets/zanralobby/res2/prefabs/ball/ball.prefab";
    private const string ShadowPath = "Assets/ZanraGame/Res/Shadow.prefab";
    private const string ModelPath = "assets/zanrashare/res/charactermodels/{0}/{1}.FBX";
    private const string Animations = "Assets/ZanraGame/Res/CharacterAnimations/";
    private const string BaseShape = "MD";

    public enum Team
    {
        Home = 0,
        Away = 1,
    }

    public string modelName { get; protected set; } = "";

    /// <summary>The model that he was given last, even if it has gone on to another actor.</summary>
    public SceneObject? currentModel { get; protected set; }

    public SceneObject? ball { get; private set; }

    /// <summary>He has been given a model.</summary>
    public bool isCreated { get; private set; }

    /// <summary>The moves of the films, in the clips of a body shape as far as it has its own.</summary>
    public static AnimatorController? LoadCinematicController(string bodyShape)
    {
        AnimatorController? common =
            AssetBundleLoader.LoadAsset<AnimatorController>(Animations + "MD/MD_controller_cinematic.controller");
        if (common is null || bodyShape == BaseShape)
        {
            return common;
        }

        AnimatorOverrideController controller = new(bodyShape + "_controller_cinematic", common);
        foreach (string clip in common.ClipNames)
        {
            controller[clip] = Sideline.Engine.Current.Assets?.Load<AnimationClip>(
                $"{Animations}{bodyShape}/Data/Defaults/{clip}.anim.asset");
        }

        return controller;
    }

    public static AnimationClip? GetClip(string bodyShape, string clipName)
        => AssetBundleLoader.LoadAsset<AnimationClip>($"{Animations}{bodyShape}/{bodyShape}@{clipName}.FBX");

    /// <summary>Takes on a new model, which begins with the two letters of its body shape.</summary>
    /// <returns>None where there is no such model.</returns>
    public virtual SceneObject? CreateModel(string name)
    {
        modelName = name;
        DestroyModelMesh();
        if (AssetBundleLoader.LoadPrefab(string.Format(null, ModelPath, ShapeOf(name).ToLowerInvariant(), name))
            is not { } template)
        {
            return null;
        }

        SceneObject model = template.Copy(Object);
        AssetBundleLoader.LoadPrefab(ShadowPath)?.Copy(model.FindBelow("Bip01") ?? model);
        ball = isBallAnimation ? NewBall() : null;
        Carry(model);
        MarkAsCast();
        return model;
    }

    /// <summary>Takes a model over from another actor, with its ball.</summary>
    public virtual void ReplaceModel(Model model)
    {
        CinematicCharacter last = model.cinematicCharacter;
        ball = last.isBallAnimation ? last.ball : isBallAnimation ? NewBall() : null;
        ball?.Active = isBallAnimation;
        Carry(model.modelObject);
        model.cinematicCharacter = this;
        MarkAsCast();
    }

    /// <summary>Changes to a copy of a template, with a ball.</summary>
    /// <returns>False if he carries that model already.</returns>
    public virtual bool ReplaceModel(Template template)
    {
        if (template.Name == modelName)
        {
            return false;
        }

        // The ball must not go with the old model.
        ball = ball.OrNull() ?? NewBall();
        ball?.MoveUnder(Object);
        ChangeTo(template);
        return true;
    }

    public void DestroyModelMesh()
    {
        currentModel.OrNull()?.DestroyNow();
        currentModel = null;
    }

    public void SetNameTag(CinematicNameTag? tag)
    {
        if (tag is not null && tag != nameTag)
        {
            nameTag = tag;
            tag.SetTransform(Transform);
        }
    }

    protected override void OnEnabled()
    {
        nameTag?.Object.Active = true;
        nameTag?.SetTransform(Transform);
    }

    protected override void OnDisabled() => nameTag.OrNull()?.Object.Active = false;

    /// <summary>Sets a model up to play this part.</summary>
    protected virtual void Prepare(SceneObject model)
    {
        model.GetInChildren<Animator>(inactiveToo: true)?.Controller = LoadCinematicController(ShapeOf(model.Name));
        model.GetInChildren<TeamJersey>(inactiveToo: true)?.Team = (int)team;
        ball.OrNull()?.MoveUnder(model.FindBelow("Ball_Point") ?? model);
    }

    protected void Carry(SceneObject model)
    {
        currentModel = model;
        model.MoveUnder(Object);
        model.GetInChildren<Animator>(inactiveToo: true)?.RootMotion = true;
        Prepare(model);
    }

    protected void ChangeTo(Template template)
    {
        DestroyModelMesh();
        modelName = template.Name;
        Carry(template.Copy(Object));
    }

    protected void MarkAsCast() => isAssigned = isCreated = true;

    private static string ShapeOf(string name) => name[..Math.Min(name.Length, BaseShape.Length)];

    private SceneObject? NewBall() => AssetBundleLoader.LoadPrefab(BallPath)?.Copy(Object);
}
