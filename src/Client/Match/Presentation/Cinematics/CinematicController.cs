using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// The filmed openings and endings of a match. They are a scene of their own, whose actors get the players' models;
/// while one is on, the match's cameras, ball and characters are off. Replays and lessons have none.
/// </summary>
public partial class CinematicController : Component
{
    public const string CINEMATIC_SCENE_NAME = "CinematicStage003_GAME";

    /// <summary>Every model that an actor was given. Those of the opening play in the ending again.</summary>
    public readonly List<Model> models = [];

    private const string SceneFolder = "assets/zanragame/scenes/cinematic/";
    private const float SignsDelay = 0.5f;

    /// <summary>The scene of the films, once it is loaded.</summary>
    public CinematicScene? current { get; private set; }

    /// <summary>What <see cref="Play"/> plays.</summary>
    public CinematicScene.Type currentType { get; private set; }

    /// <summary>The length of the opening, in seconds.</summary>
    public float openingDuration => current?.GetDuration(OpeningType) ?? 0;

    /// <summary>The length of what was prepared, in seconds.</summary>
    public float duration => current?.GetDuration(currentType) ?? 0;

    private static bool HasFilms => !ZanraLobby2Game.Instance.replay && !GameModeHelper.isNotMainMode;

    private static CinematicScene.Type OpeningType
        => GameModeHelper.GetCharacterCount() == 2 ? CinematicScene.Type.Opening1On1 : CinematicScene.Type.Opening3On3;

    public IEnumerator Initialize()
    {
        yield return LoadCinematicByXML(CINEMATIC_SCENE_NAME);
    }

    /// <summary>Adds a scene of films to the match, hidden.</summary>
    public IEnumerator LoadCinematicByXML(string sceneName)
    {
        if (!HasFilms)
        {
            yield break;
        }

        yield return UISceneMgr.instance.LoadSceneAsyncWithBundlePath(
            SceneFolder + sceneName, sceneName, isAdded: true);
        current = Scene.Find<CinematicScene>();
        SetActiveCinematicScene(false);
    }

    /// <summary>Prepares the opening.</summary>
    public IEnumerator SetOpeningCinema()
    {
        if (HasFilms)
        {
            yield return Dress(OpeningType);
        }
    }

    /// <summary>Prepares the ending, in which the viewer's team has the parts that were written for "Home".</summary>
    /// <param name="isUerWin">Whether the viewer's team has won.</param>
    public IEnumerator SetEndCinema(bool isUerWin)
    {
        if (!HasFilms)
        {
            yield break;
        }

        CinematicScene.Type type = isUerWin ? CinematicScene.Type.GameEndWin : CinematicScene.Type.GameEndLose;
        if (Viewer.HomeTeam is not (null or 0))
        {
            current?.ReverseTeam(type);
        }

        yield return Dress(type);
    }

    /// <summary>Plays what was prepared.</summary>
    /// <returns>Its length in seconds, 0 when there is nothing to play.</returns>
    public float Play()
        => currentType == CinematicScene.Type.None ? 0 : current?.PlayCinematicScene(currentType.ToString()) ?? 0;

    /// <summary>Changes from the match to the film, or back.</summary>
    public void SetupConfigurationForCinematic(bool isOn)
    {
        GameManager.Current.ui.SetCinematicUI(isOn, SignsDelay);
        CameraManager.Instance?.Object.Active = !isOn;
        Ball.Instance?.Object.Active = !isOn;
        CharacterManager.Instance?.Object.Active = !isOn;
        SetActiveCinematicScene(isOn);
        if (!isOn)
        {
            currentType = CinematicScene.Type.None;
        }
    }

    /// <summary>Shows or hides the scene in which the films are shot.</summary>
    public void SetActiveCinematicScene(bool isOn) => current.OrNull()?.Object.Active = isOn;

    /// <summary>Frees the models for the next film.</summary>
    public void PrepareAssigne() => models.ForEach(model => model.cinematicCharacter.isAssigned = false);

    private IEnumerator Dress(CinematicScene.Type type)
    {
        currentType = type;
        if (current is not null)
        {
            yield return current.FeedZanraLobby2Data(ZanraLobby2Game.Instance, type, models);
        }

        PrepareAssigne();
    }

    /// <summary>A player's or a cheerleader's model in the films.</summary>
    public sealed class Model(string fbx, SceneObject modelObject, CinematicCharacter cinematicCharacter)
    {
        /// <summary>The model's name.</summary>
        public readonly string fbx = fbx;

        public readonly SceneObject modelObject = modelObject;

        /// <summary>The actor who carries it now.</summary>
        public CinematicCharacter cinematicCharacter = cinematicCharacter;

        /// <summary>Also puts a character's accessories on the model.</summary>
        public Model(
            string fbx,
            SceneObject modelObject,
            CinematicCharacter cinematicCharacter,
            int characterID,
            List<int>? accessories)
            : this(fbx, modelObject, cinematicCharacter)
        {
            accessories?.ForEach(id => AccessoryItem.PutOn(modelObject, id, characterID));
        }
    }
}
