using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// Shows a character who plays a move: in the <see cref="FigureView"/> on its object, or without one in the scene. A
/// <see cref="Touchable"/> on the object lets the player turn him.
/// </summary>
public sealed class CharacterFigure : Component
{
    private const string Animations = "Assets/ZanraGame/Res/CharacterAnimations";
    private const float DegreesPerUnit = 0.7f;
    private const float BlendSeconds = 0.18f;
    private const float BelowFace = 0.11f;

    /// <summary>So much lower than in the model is the top of his head in the moves that such views show.</summary>
    private const float Bow = 0.15f;

    /// <summary>The model that it begins with: a row of the character table, or 0 for nobody.</summary>
    public int Model;

    /// <summary>What he does while nothing else is asked of him: a state of the match's animator.</summary>
    public string Move = "dribble_relax_rhand";

    /// <summary>The moment of the move that he is frozen at, from 0 to 1; none lets him move.</summary>
    public float? Moment;

    /// <summary>Where he faces, in degrees; 180 is toward the viewer.</summary>
    public float Yaw = 165;

    public bool HasBall = true;

    /// <summary>Whether he wears the away team's colours.</summary>
    public bool IsAway;

    /// <summary>
    /// Whether the view is moved up or down to where his face is when he stands, however tall he is, or higher for a high hat.
    /// </summary>
    public bool FollowsFace;

    private Animator? _body;
    private List<AccessoryItem> _ornaments = [];
    private SceneObject? _ball;
    private float _fingerX;
    private double _backAt = double.PositiveInfinity;
    private double _ballAt = double.PositiveInfinity;

    /// <summary>Whether he wears the ornaments that the account has given him.</summary>
    public bool HasOrnaments;

    /// <summary>Who is shown, or nobody.</summary>
    public Animator? Body => _body.OrNull();

    /// <summary>Shows the model of a row of the character table, or for an unknown one nobody.</summary>
    public void Show(int model)
    {
        if (model != Model || _body == null)
        {
            Change(model);
        }

        if (HasOrnaments && Body is { } body)
        {
            PutOnOrnaments(body.Object);
        }
    }

    /// <summary>Has him play a move once, without the ball, and then go on as before.</summary>
    public void Perform(string move)
    {
        if (_body.OrNull()?.Controller?.FindClip(move) is { } clip)
        {
            _body?.CrossFadeInFixedTime(move, BlendSeconds);
            _ball.OrNull()?.Active = false;
            _ballAt = double.PositiveInfinity;
            _backAt = Time.Now + clip.Length - BlendSeconds;
        }
    }

    /// <summary>Ends what he performs.</summary>
    public void Rest()
    {
        if (double.IsFinite(_backAt))
        {
            _backAt = double.PositiveInfinity;
            _body.OrNull()?.CrossFadeInFixedTime(Move, BlendSeconds);

            // What he performed has left the ball's point in the floor: only the blend brings it to his hand.
            _ballAt = Time.Now + BlendSeconds;
        }
    }

    /// <summary>The model of a row of the character table.</summary>
    internal static string PathOf(CharacterTable.Row row)
        => $"assets/zanrashare/res/charactermodels/{row.bodyShape.ToLowerInvariant()}/{row.fbx}.fbx";

    /// <summary>The model of a character in what he wears.</summary>
    internal static string PathOf(CharacterData character)
        => CharacterTable.Find_id(LineUp.SkinOf(character.characterID).model) is { } look ? PathOf(look) : character.prefab;

    /// <summary>The match's controller with the clips of a body shape.</summary>
    internal static AnimatorController? ControllerOf(string shape)
    {
        IAssetSource? assets = Engine.Current.Assets;
        if (assets?.Load<AnimatorController>($"{Animations}/MD/MD_controller.controller") is not { } common)
        {
            return null;
        }

        return new AnimatorController(
            common,
            clip => assets.Load<AnimationClip>($"{Animations}/{shape}/Data/Defaults/{clip}.anim.asset")
                ?? assets.Load<AnimationClip>($"{Animations}/{shape}/Data/Equips/{clip}.anim.asset"));
    }

    /// <summary>Hangs on a body what flies round its look: sparks, petals.</summary>
    internal static void PutOnEffects(SceneObject body, int model)
    {
        foreach (EffectPose effect in CharacterDataManager.instance.GetSkinByMode(model)?.effectPoseList ?? [])
        {
            if (effect.effectpath.Length > 0)
            {
                AssetBundleLoader.LoadAsset<Template>(GameEffect.ROOT, effect.effectpath)
                    ?.Copy(body.FindBelow(effect.bones ?? "") ?? body);
            }
        }
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        Get<Touchable>()?.TakesDrags = true;
        Get<Touchable>()?.Pressed.Add(point => _fingerX = point.X);
        Get<Touchable>()?.Dragged.Add(point =>
        {
            Turn((_fingerX - point.X) * DegreesPerUnit);
            _fingerX = point.X;
        });
    }

    /// <inheritdoc/>
    protected override void OnStart() => Show(Model);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Time.Now >= _backAt)
        {
            Rest();
        }

        if (Time.Now >= _ballAt)
        {
            _ballAt = double.PositiveInfinity;
            _ball.OrNull()?.Active = true;
        }
    }

    private void Change(int model)
    {
        Model = model;
        _body.OrNull()?.Object.DestroyNow();
        FigureView? view = Get<FigureView>();
        view?.Refresh();
        if (CharacterTable.Find_id(model) is not { } row)
        {
            return;
        }

        _body = AssetBundleLoader.Copy<Animator>(PathOf(row), view?.Stage ?? Object);
        _body.Controller = ControllerOf(row.bodyShape);
        _body.Watched = "";
        _body.Speed = Moment is null ? 1 : 0;
        _body.Play(Move, 0, Moment ?? 0);
        Dress(_body);
        if (Moment is null)
        {
            PutOnEffects(_body.Object, model);
        }

        Turn(0);
        if (FollowsFace && view is not null && _body.Skeleton is { } skeleton)
        {
            float top = _body.Object.GetAllInChildren<Figure>(inactiveToo: true)
                .Max(part => part.Model?.Mesh.Positions.Max(corner => corner.Y) ?? 0);
            view.Middle = MathF.Max(skeleton.Joints[skeleton.Head].Y - BelowFace, top - Bow - (view.Span / 2));
        }
    }

    private void PutOnOrnaments(SceneObject body)
    {
        _ornaments.ForEach(worn => worn.OrNull()?.Object.Destroy());
        int wearer = CharacterDataManager.instance.GetPlayerIdByModelId(Model);
        _ornaments =
        [
            .. (UsersDataManager.instance.GetPlayerById(wearer)?.ornamentList ?? [])
                .Select(ornament => AccessoryItem.PutOn(body, ornament, wearer)).OfType<AccessoryItem>(),
        ];
    }

    private void Dress(Animator body)
    {
        if (IsAway)
        {
            body.Object.GetInChildren<TeamJersey>(inactiveToo: true)?.Wear(1);
        }

        if (HasBall)
        {
            _ball = AssetBundleLoader.LoadPrefab("assets/zanralobby/res2/prefabs/ball.prefab")
                ?.Copy(body.Find("Ball_Point"));
        }
    }

    private void Turn(float degrees)
    {
        Yaw += degrees;
        _body.OrNull()?.Transform.LocalAngles = new Vector3(0, Yaw, 0);
    }
}
