using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Lets the user choose how the camera follows the match. A style is a preset for the camera, and a place for this
/// object, which lies above the camera's pivot.
/// </summary>
[StepOrder(MatchStep.Cameras)]
[AlwaysAwake]
public partial class CameraDirectSwitch : Component
{
    /// <summary>The follow camera.</summary>
    public Camera? mainCamera;

    /// <summary>What the default view moves; this component's own object unless another is named.</summary>
    public SceneObject? cameraDirectSwitch;

    /// <summary>The pitch of the high angle, in degrees.</summary>
    public float overDegree = 15;

    public Vector3 overPosition = new(0, 6, -5);

    /// <summary>The pitch of the wide view, in degrees.</summary>
    public float wideViewDegree = 354.7f;

    public Vector3 wideViewPosition = new(0, 1.6f, -5.23f);

    /// <summary>The wait on entering and on leaving the smooth style, in seconds.</summary>
    public float duration = 0.0001f;

    /// <summary>The styles in the order in which the user goes through them.</summary>
    public CameraDirectTypes[] sequences = [CameraDirectTypes.Default];

    /// <summary>Of several for one style, chance picks one. A style without any keeps the camera's values.</summary>
    public CameraMovementPreset[] cameraMovementPresets = [];

    private const float DefaultPitch = -6;

    private static readonly Vector3 s_defaultPosition = new(0, -1, 3);

    private Dictionary<CameraDirectTypes, List<CameraMovementPreset>> cameraDirectTypesDictionary = [];
    private int currentCameraDirectType;
    private Routine? switchCoroutine;
    private ArcadeCamera? arcadeCamera;
    private CameraMovement? cameraMovement;
    private float zMin = -3;

    public enum CameraDirectTypes
    {
        Default = 0,
        Forward = 1,
        Smooth = 2,
        CloseUp = 3,
        HighAngle = 4,
        WideView = 5,
    }

    public CameraDirectTypes currentSequence => sequences[currentCameraDirectType];

    public CameraDirectTypes nextSequence => sequences[NextIndex];

    public int cameraDirectTypesMin => (int)Enum.GetValues<CameraDirectTypes>()[0];

    public int cameraDirectTypesMax => (int)Enum.GetValues<CameraDirectTypes>()[^1];

    private int NextIndex => (currentCameraDirectType + 1) % sequences.Length;

    private Transform StyleObject => (cameraDirectSwitch ?? Object).Transform;

    /// <summary>Goes on to the next style, which takes two frames. Until then another call does nothing.</summary>
    public void Swith()
    {
        if (switchCoroutine is not { IsRunning: true } && Object.ActiveInScene)
        {
            switchCoroutine = Run(SwitchToNext());
        }
    }

    /// <summary>Gives the camera a style's preset, and this object its place if the style has one.</summary>
    public void SwitchCamera(CameraDirectTypes cameraDirectTypes)
    {
        if (cameraDirectTypesDictionary.TryGetValue(cameraDirectTypes, out List<CameraMovementPreset>? presets))
        {
            Apply(RandomEx.Select(presets, Chance.Show));
        }

        switch (cameraDirectTypes)
        {
            case CameraDirectTypes.Default or CameraDirectTypes.Smooth or CameraDirectTypes.CloseUp:
                DefaultView();
                break;
            case CameraDirectTypes.HighAngle:
                SetView(overPosition, overDegree);
                break;
            case CameraDirectTypes.WideView:
                SetView(wideViewPosition, wideViewDegree);
                break;
        }
    }

    public void DefaultView() => Put(StyleObject, s_defaultPosition, DefaultPitch);

    /// <summary>Has the camera stand still, seeing the court from a place.</summary>
    public void SetView(Vector3 localPosition, float localEulerAnglesX)
    {
        if (arcadeCamera is not null)
        {
            arcadeCamera.disableUpdate = true;
            arcadeCamera.Object.Parent?.Transform.LocalPosition = arcadeCamera.initPosition;
        }

        Put(Transform, localPosition, localEulerAnglesX);
    }

    /// <summary>Lets a camera that stood still follow again.</summary>
    public void ResetOverView()
    {
        Put(Transform, Vector3.Zero, 0);
        arcadeCamera?.disableUpdate = false;
    }

    protected override void OnStart()
    {
        arcadeCamera = mainCamera?.Get<ArcadeCamera>();
        cameraMovement = mainCamera?.Get<CameraMovement>();
        zMin = arcadeCamera?.zMin ?? zMin;
        bool isLesson = ZanraLobby2Game.Instance.gameMode
            is ZanraLobby2Game.GameMode.TRAINING or ZanraLobby2Game.GameMode.TUTORIAL;
        CameraDirectTypes stored = (CameraDirectTypes)Preferences.Current.Get(CommonData.SetCameraMode, 0);
        currentCameraDirectType = isLesson ? 0 : Math.Max(0, Array.IndexOf(sequences, stored));
        cameraDirectTypesDictionary = cameraMovementPresets
            .GroupBy(preset => preset.cameraDirectTypes)
            .ToDictionary(style => style.Key, style => style.ToList());
        ArcadeTargetInfo.cameraDefaultMode = currentSequence == CameraDirectTypes.Default;
        SwitchCamera(currentSequence);
    }

    private static void Put(Transform transform, Vector3 position, float pitch)
    {
        transform.LocalPosition = position;
        transform.LocalAngles = new Vector3(pitch, 0, 0);
    }

    private void Apply(CameraMovementPreset preset)
    {
        if (cameraMovement is not null)
        {
            cameraMovement.arcadePivotY = preset.arcadePivotPositionY;
            cameraMovement.targetFOV = preset.targetFOV;
            cameraMovement.zoomDurationIn = preset.zoomInDuration;
            cameraMovement.zoomDurationOut = preset.zoomOutDuration;
            cameraMovement.DefaultFOV = cameraMovement.FieldOfView = preset.defaultFOV;
        }

        arcadeCamera?.Use = preset.useLateUpdate;
    }

    private IEnumerator SwitchToNext()
    {
        int index = NextIndex;
        CameraDirectTypes next = sequences[index];
        arcadeCamera?.zMin = zMin;
        switch (currentSequence)
        {
            case CameraDirectTypes.Default:
                DefaultView();
                break;
            case CameraDirectTypes.Smooth:
                arcadeCamera?.Use = false;
                yield return Wait.RealSeconds(duration);
                break;
            case CameraDirectTypes.HighAngle or CameraDirectTypes.WideView:
                ResetOverView();
                break;
        }

        yield return null;
        currentCameraDirectType = 0;
        cameraMovement?.StopZoomOut();
        SwitchCamera(next);
        ArcadeTargetInfo.cameraDefaultMode = next == CameraDirectTypes.Default;
        if (next == CameraDirectTypes.Smooth)
        {
            yield return Wait.RealSeconds(duration);
        }

        yield return null;
        if (next == CameraDirectTypes.Forward)
        {
            Put(StyleObject, Vector3.Zero, 0);
        }

        currentCameraDirectType = index;
        Preferences.Current.Set(CommonData.SetCameraMode, (int)next);
        switchCoroutine = null;
    }

    /// <summary>What a style sets of the follow camera and its movements.</summary>
    [TemplateRecord]
    public sealed class CameraMovementPreset
    {
        public CameraDirectTypes cameraDirectTypes;

        /// <summary>The pivot's height when zoomed in on a dunk.</summary>
        public float arcadePivotPositionY;

        public float defaultFOV;
        public float targetFOV;
        public float zoomInDuration;
        public float zoomOutDuration;

        /// <summary>Rests the picture on a place of the court, instead of centring player, rim and ball.</summary>
        public bool useLateUpdate;
    }
}
