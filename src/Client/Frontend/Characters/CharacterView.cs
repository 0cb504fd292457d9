using System.Numerics;
using Sideline;

/// <summary>
/// Shows a character of the catalogue in a <see cref="FigureView"/>. The player turns him and looks at him from near,
/// and he wears his ornaments. However many such views there are, one character at most stands in them.
/// </summary>
public partial class CharacterView : Component
{
    private const int TallFrom = 190;
    private const string BallBone = "Ball_Point";

    /// <summary>What the view sees from afar, and the height in its middle, in metres.</summary>
    private const float WholeBody = 2.3f;
    private const float Waist = 0.98f;

    private static SceneObject? characterObj { get => field.OrNull(); set; }

    /// <summary>Counts the wishes of all views, so that a late model does not come beside a newer one.</summary>
    private static int s_wishes;

    /// <summary>Where he stands; none for a view that has its own way.</summary>
    public FigureView? rawImg;
    public SceneObject? bigBtn;
    public SceneObject? smallBtn;

    /// <summary>Whether the player can look from near.</summary>
    public bool isShowBtn = true;

    /// <summary>By how many metres less is seen from near.</summary>
    public float addView = 1.2f;

    /// <summary>Where he faces at first, in degrees; 180 is toward the viewer.</summary>
    public float localAngle = 165;

    /// <summary>Degrees for each unit that a finger moves.</summary>
    public float rotateSpeed = 0.7f;

    private SceneObject? _ball;

    public enum EnumValueType
    {
        None = 0,
        Add = 1,
        Cut = 2,
    }

    /// <summary>Who was asked for last.</summary>
    public int id { get; private set; }

    public CharacterData? characterData { get; private set; }

    /// <summary>How he moves: "idle", "action" and "stand".</summary>
    public AnimatorController? animator { get; private set; }

    /// <summary>Add from near, Cut from afar, None as it was at first.</summary>
    public EnumValueType valueType { get; private set; }

    /// <summary>Forgets the character, whom the coming change of scenes takes away.</summary>
    public static void ClearAll() => characterObj = null;

    /// <summary>Shows a character in what he wears. Of two quick wishes the later one counts.</summary>
    public virtual void LoadCharacter(int id)
    {
        this.id = id;
        int wish = ++s_wishes;
        characterObj?.DestroyNow();
        s_worn.Clear();
        characterObj = _ball = null;
        characterData = CharacterDataManager.instance.GetCharacterDataByID(id);
        if (characterData is not { } character || rawImg is null)
        {
            return;
        }

        animator = AssetBundleLoader.LoadAsset<AnimatorController>(character.animatorPath);
        AssetBundleLoader.LoadPrefabOrElse(
            CharacterFigure.PathOf(character),
            model =>
            {
                if (wish == s_wishes && this.OrNull() is not null)
                {
                    Place(model, character);
                }
            },
            () => { });
    }

    public virtual void PlayAni()
    {
    }

    public virtual void StopAni()
    {
    }

    public AnimatorController? GetAnimator() => animator;

    public SceneObject? GetBall() => _ball.OrNull();

    public void GetBall(SceneObject? ball) => _ball = ball;

    public void OnShowModelBig() => ChangeSizeByHeight(characterData?.height ?? 0, EnumValueType.Add);

    public void OnShowModelSmall() => ChangeSizeByHeight(characterData?.height ?? 0, EnumValueType.Cut);

    /// <summary>Looks at a character of some height from near or from afar.</summary>
    public void ChangeSizeByHeight(int height, EnumValueType valueType)
    {
        this.valueType = valueType;
        if (!isShowBtn || rawImg is not { } view)
        {
            return;
        }

        bool isNear = valueType == EnumValueType.Add;
        view.Span = isNear ? WholeBody - addView : WholeBody;
        view.Middle = !isNear ? Waist : height >= TallFrom ? 1.6f : 1.4f;
        bigBtn?.Active = !isNear;
        smallBtn?.Active = isNear;
    }

    /// <summary>Frames the character as the player has chosen.</summary>
    public void UpdateCameraSize() => ChangeSizeByHeight(characterData?.height ?? 0, valueType);

    /// <summary>Turns him as a finger moves to the right.</summary>
    public void OnDragCharacter(float distance)
    {
        if (characterObj is { } shown)
        {
            shown.Transform.LocalAngles -= new Vector3(0, rotateSpeed * distance, 0);
        }
    }

    /// <summary>Nothing but a warning: a <see cref="CharacterFigure"/> shows looks.</summary>
    public void LoadCharacterSkin(
        int skinId, bool isBattleEnd, bool hasVoice, float tabletSize, float phoneSize, float shadowOffset)
        => Discarded();

    /// <inheritdoc cref="LoadCharacterSkin"/>
    public void LoadShopDetailCharacter(int id, float cameraSize, float tabletSize, bool hasShadow) => Discarded();

    /// <inheritdoc cref="LoadCharacterSkin"/>
    public void LoadLobbyCharacter(int id) => Discarded();

    /// <inheritdoc/>
    protected override void OnEnabled() => UpdateCameraSize();

    private static void Discarded() => Log.Warning("CharacterView has discard, use LobbyCharacterView!!");

    private void Place(Template model, CharacterData character)
    {
        Animator body = model.Copy<Animator>(rawImg!.Stage);
        body.Controller = animator;
        body.Watched = "";
        characterObj = body.Object;
        body.Transform.LocalAngles = new Vector3(0, localAngle, 0);
        if (body.Find(BallBone) is { } hand)
        {
            _ball = AssetBundleLoader.LoadPrefab("assets/zanralobby/res2/prefabs/ball.prefab")?.Copy(hand);
        }

        CharacterFigure.PutOnEffects(body.Object, LineUp.SkinOf(character.characterID).model);
        foreach (int ornament in UsersDataManager.instance.GetPlayerById(character.characterID)?.ornamentList ?? [])
        {
            WearAccessory(character.characterID, ornament);
        }

        UpdateCameraSize();
    }
}
