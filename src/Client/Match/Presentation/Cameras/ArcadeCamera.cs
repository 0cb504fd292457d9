using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The camera of play. It moves its pivot, the object above it, over the court so that the player whom the match is
/// seen with, the ball and the rim stay in view, and rises with a high shot.
/// </summary>
[StepOrder(MatchStep.Cameras)]
public partial class ArcadeCamera : Component
{
    private const float LiftPerMetre = 0.4f;
    private const float HighestLift = 4f;

    /// <summary>So far from the middle of the picture, as a share of its size, something is about to be cut off.</summary>
    private const float Edge = 0.42f;

    /// <summary>The share of what is beyond it that the pivot makes up for in a second.</summary>
    private const float EdgeSpeed = 8;

    /// <summary>Leaves the camera where it is.</summary>
    public bool disableUpdate;

    /// <summary>Follows by areas of the court instead of by what the picture shows.</summary>
    public bool isGrid;

    /// <summary>How fast the pivot goes while it keeps targets in the picture, in metres a second.</summary>
    public float velocity = 10;

    public float xMin = -1;
    public float xMax = 1;
    public float zMin = -10;
    public float zMax = -3;

    /// <summary>
    /// How near to the halfway line's side the pivot may come while it rests on a place of the court.
    /// </summary>
    public float zMinNew = -1.8f;

    /// <summary>A shot above this lifts the camera.</summary>
    public float yMinBall = 4;

    public LocationGroup[] locationGroups = [];

    /// <summary>The share of the way to an area's place that the pivot goes in a second.</summary>
    public float speed = 1;

    /// <summary>Rests the middle of the picture on a place of the court, drawn toward the player.</summary>
    public bool Use;

    /// <summary>The place of the court that the middle of the picture rests on.</summary>
    public Vector3 Look_CenterPos = new(0, 0.12f, 8.15f);

    /// <summary>How far the middle of the picture is drawn toward the player, in percent.</summary>
    public float Move_Proportion = 20;

    /// <summary>The share of the remaining way that the pivot goes in a second.</summary>
    public float Move_Second = 1;

    /// <summary>Metres that the pivot moves for what is a whole picture off the middle.</summary>
    public float sensitivity = 10;

    /// <summary>How long a zoom of the camera's short movements takes.</summary>
    public float camZoomTime;

    /// <summary>Where the pivot was to begin with.</summary>
    public Vector3 initPosition;

    private ArcadeTargetInfo arcadeTargetInfo = null!;
    private GameState? prevState;
    private float originalCameraY;

    /// <summary>How much a high shot has lifted the camera, along its own height.</summary>
    public float Lift => originalCameraY == 0 ? 0 : Transform.LocalPosition.Y - originalCameraY;

    private Transform Pivot => Object.Parent!.Transform;

    public void OnGameStateChanged(GameState? state)
    {
        if (state is null)
        {
            return;
        }

        arcadeTargetInfo.lookUserTwice = state.behaviour != GameBehaviour.ID.Jumpball;
        if (prevState is not null
            && state.behaviour == GameBehaviour.ID.AttackReady
            && prevState.behaviour != GameBehaviour.ID.AttackReady)
        {
            ArcadeTargetInfo.cameraMovement?.Reset();
            ResetCameraPosition();
        }

        prevState = state;
    }

    /// <summary>Jumps to where the camera would come to rest.</summary>
    public void ResetCameraPosition()
    {
        if (Use && CameraManager.Instance?.ViewTarget != null)
        {
            Pivot.LocalPosition = CentredPosition(reset: true);
        }
    }

    /// <summary>The user's player does something else: what the camera held on to may be over.</summary>
    public void OnCharacterStateChanged(CharacterState characterState)
    {
        if (characterState.behaviour is CharacterBehaviour.ID.None or CharacterBehaviour.ID.Keep
                or CharacterBehaviour.ID.CharacterMove or CharacterBehaviour.ID.Dribble
            && ArcadeTargetInfo.cameraMovement is { hasFocus: true } movement
            && GameManager.Current.state.behaviour != GameBehaviour.ID.GoalIn)
        {
            // The pivot has sunk and turned, and nothing else would right it before the next attack.
            movement.Reset();
        }
    }

    protected override void OnCreated()
    {
        initPosition = Pivot.LocalPosition;
        arcadeTargetInfo = new ArcadeTargetInfo(Get<Camera>()!, Transform, Get<CameraMovement>(), this);
    }

    protected override void OnFrame()
    {
        if (disableUpdate
            || prevState is null
            || CameraManager.Instance?.ViewTarget is not { } target
            || target == null
            || Stage.Instance == null)
        {
            return;
        }

        if (ArcadeTargetInfo.cameraMovement?.hasFocus == true)
        {
            Pivot.LocalPosition = arcadeTargetInfo.CalcArcadeCameraPositionThreePoint(
                sensitivity, velocity, xMin, xMax, prevState);
            if (Use && focusChar)
            {
                StopFocusChar();
            }
        }
        else if (Use)
        {
            Pivot.LocalPosition = CentredPosition(reset: false);
            if (Ball.Instance is { } ball)
            {
                // Its height would shake the picture with each bounce.
                KeepInPicture(ball.position.YZero());
            }

            KeepInPicture(target.position + Vector3.UnitY);
            RiseWithShot();
            if (focusChar)
            {
                TurnToFocus(target);
            }
        }
        else if (isGrid)
        {
            FollowAreas(target.position);
        }
        else
        {
            Pivot.LocalPosition = FramedPosition();
        }
    }

    private Vector3 CentredPosition(bool reset)
    {
        Vector3 place = arcadeTargetInfo.CalcArcadeCameraPosition(Look_CenterPos, Move_Proportion, Move_Second, reset);
        return place with { Z = MathF.Max(place.Z, zMinNew) };
    }

    /// <summary>
    /// Goes aside with what is in a corner of the near side, and back: player and ball may be in opposite ones, or below the
    /// picture.
    /// </summary>
    private void KeepInPicture(Vector3 place)
    {
        Camera camera = Get<Camera>()!;
        Vector3 seen = camera.ToViewport(place);
        if (seen.Z > 0)
        {
            float height = 2 * seen.Z * MathF.Tan(camera.Opening / 2);
            float side = seen.X - 0.5f;
            float aside = MathF.Max(0, MathF.Abs(side) - Edge) * height * Screen.Width / Screen.Height;
            float below = MathF.Max(0, 0.5f - seen.Y - Edge) * height;
            float share = Math.Clamp(EdgeSpeed * Time.Delta, 0, 1);
            Pivot.LocalPosition += new Vector3(MathF.Sign(side) * aside, 0, -aside - below) * share;
        }
    }

    private Vector3 FramedPosition() => arcadeTargetInfo.CalcArcadeCameraPosition(
        sensitivity, velocity, xMin, xMax, zMin, zMax, prevState!);

    private void FollowAreas(Vector3 target)
    {
        // Brings the helper's last answers up to date, which others may read.
        FramedPosition();
        foreach (LocationGroup group in locationGroups)
        {
            if (group.Contains(target))
            {
                Pivot.LocalPosition = Vector3.Lerp(
                    Pivot.LocalPosition, group.destination, Math.Clamp(Time.Delta * speed, 0, 1));
            }
        }
    }

    private void RiseWithShot()
    {
        Ball? ball = Ball.Instance;
        if (ball == null || ball.state.behaviour != BallBehaviour.ID.SHOOT || ball.IsRimHit())
        {
            return;
        }

        float above = ball.position.Y - yMinBall;
        if (above > 0)
        {
            originalCameraY = originalCameraY == 0 ? Transform.LocalPosition.Y : originalCameraY;
            SetHeight(MathF.Min(originalCameraY + (LiftPerMetre * above), HighestLift));
        }
        else if (above < 0 && originalCameraY != 0)
        {
            SetHeight(originalCameraY);
            originalCameraY = 0;
        }
    }

    private void SetHeight(float height) => Transform.LocalPosition = Transform.LocalPosition with { Y = height };

    /// <summary>Where the pivot goes while the player is in an area of the court.</summary>
    [TemplateRecord]
    public sealed class LocationGroup
    {
        /// <summary>The area's least x and z.</summary>
        public Vector2 areaMin;

        /// <summary>The area's greatest x and z.</summary>
        public Vector2 areaMax;

        public Vector3 destination;

        public bool Contains(Vector3 place)
            => place.X >= areaMin.X && place.X < areaMax.X && place.Z >= areaMin.Y && place.Z < areaMax.Y;
    }
}
