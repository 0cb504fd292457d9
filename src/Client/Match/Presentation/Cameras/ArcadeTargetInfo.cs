using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Works out where the follow camera's pivot shall be, from where things are in its picture or on the court.
/// </summary>
public partial class ArcadeTargetInfo
{
    private const float NearestDefaultZ = -1.5f;
    private const float FurthestDefaultZ = -5f;
    private const float DefaultAdvance = 1.5f;

    /// <summary>The short movements of the follow camera; none without such a camera.</summary>
    public static CameraMovement? cameraMovement { get => field.OrNull(); set; }

    /// <summary>The default camera style is on: the pivot keeps to a band of its own.</summary>
    public static bool cameraDefaultMode;

    /// <summary>The follow camera.</summary>
    public static ArcadeCamera? m_ArcadeCamera;

    /// <summary>The player counts once more among what the picture is centred on.</summary>
    public bool lookUserTwice = true;

    /// <summary>Where the pivot shall be.</summary>
    public Vector3 target3D;

    private static readonly Vector3 centerOffset = new(0.5f, 0.5f, 0);

    private readonly List<Vector2> targets = new(8);
    private readonly Transform transform;
    private readonly Camera cam;
    private Vector3 user2D;
    private Vector2 rim2D;
    private Vector2 ball2D;
    private Vector2 dunker2D;
    private Vector2 target2D;

    public ArcadeTargetInfo(Camera cam, Transform transform, CameraMovement? movement, ArcadeCamera arcadeCamera)
    {
        this.cam = cam;
        this.transform = transform;
        cameraMovement = movement;
        m_ArcadeCamera = arcadeCamera;
    }

    private static Vector3 Watched => CameraManager.Current.ViewTarget!.position;

    private Vector3 Pivot => transform.Object.Parent!.Transform.LocalPosition;

    /// <summary>
    /// The pivot's next place on its way to where the middle of the picture rests on a place of the court, drawn toward
    /// the player by so many percent. The height stays.
    /// </summary>
    public Vector3 CalcArcadeCameraPosition(
        Vector3 Look_CenterPos, float Move_Proportion, float Move_Second, bool reset)
    {
        // A lift by a high shot must not move the pivot: the view rises with the ball and sinks with it again.
        // Nor must a turn to the player, which would send it far back for a flatter look.
        SceneObject mount = transform.Object.Parent!;
        Vector3 eye = transform.Position - (mount.Transform.Up * (m_ArcadeCamera.OrNull()?.Lift ?? 0));
        Vector3 ray = mount.Transform.Forward;
        float reach = ray.Y == 0 ? 0 : (Look_CenterPos.Y - eye.Y) / ray.Y;
        Vector3 seen = eye + (ray * reach);
        Vector3 drawn = (Look_CenterPos - Watched) * (Move_Proportion / 100);
        Vector3 way = (Look_CenterPos - drawn - seen).YZero();

        // A style tilts the space that the pivot moves in: going ahead changes its height, and so what it sees.
        Transform? style = mount.Parent?.Transform;
        Vector3 right = style?.Right ?? Vector3.UnitX;
        Vector3 ahead = style?.Forward ?? Vector3.UnitZ;
        ahead -= ray.Y == 0 ? default : ray * (ahead.Y / ray.Y);
        Vector3 pivot = Pivot;
        Vector3 rest = pivot + new Vector3(Vector3.Dot(way, right), 0, Vector3.Dot(way, ahead) / ahead.LengthSquared());

        return reset ? rest : Vector3.Lerp(pivot, rest, Math.Clamp(Move_Second * Time.Delta, 0, 1));
    }

    /// <summary>
    /// The pivot's next place on its way to where player, rim and ball are about the middle of the picture.
    /// </summary>
    public Vector3 CalcArcadeCameraPosition(
        float sensitivity, float velocity, float xMin, float xMax, float zMin, float zMax, GameState gameState)
    {
        user2D = CalcUser2D(Watched);
        targets.Add(Flat(user2D));
        if (lookUserTwice)
        {
            targets.Add(Flat(user2D));
        }

        rim2D = Flat(InPicture(Stage.Current.rim.Position));
        targets.Add(rim2D);
        if (Ball.Instance is { IsDestroyed: false } ball)
        {
            dunker2D = Flat(InPicture(Watched));
            targets.Add(dunker2D);
            if (ball.state.behaviour != BallBehaviour.ID.PHYSICS)
            {
                ball2D = Flat(CalcBall2D(ball));
                targets.Add(ball2D);
            }
        }

        CalcTarget2D();
        if (cameraDefaultMode)
        {
            DefaultTarget3D(sensitivity, xMin, xMax, zMin, zMax);
        }
        else
        {
            CalcTarget3D(sensitivity, xMin, xMax, zMin, zMax);
        }

        return TowardTarget(velocity);
    }

    /// <summary>The pivot's next place while the camera holds on to the player: it only goes sideways.</summary>
    public Vector3 CalcArcadeCameraPositionThreePoint(
        float sensitivity, float velocity, float xMin, float xMax, GameState gameState)
    {
        user2D = CalcUser2D(Watched);
        targets.Add(Flat(user2D));
        CalcTarget2D();
        CalcTarget3D(sensitivity, xMin, xMax);
        return TowardTarget(velocity);
    }

    /// <summary>How far from the middle of the picture a place is, in parts of the picture.</summary>
    public Vector3 CalcUser2D(Vector3 userPosition) => InPicture(userPosition);

    /// <summary>
    /// How far from the picture's middle the ground below the ball or its owner is, in parts of the picture.
    /// </summary>
    public Vector3 CalcBall2D(Ball ball)
        => InPicture((ball.owner == null ? ball.position : ball.owner.position).YZero());

    /// <summary>The mean of all that shall be about the middle.</summary>
    public void CalcTarget2D()
    {
        Vector2 sum = Vector2.Zero;
        foreach (Vector2 target in targets)
        {
            sum += target;
        }

        target2D = sum / targets.Count;
        targets.Clear();
    }

    public void DefaultTarget3D(float sensitivity, float xMin, float xMax, float zMin, float zMax)
    {
        CalcTarget3D(sensitivity, xMin, xMax);
        float z = target3D.Z + (target2D.Y * sensitivity) + DefaultAdvance;
        target3D.Z = Math.Clamp(z, FurthestDefaultZ, NearestDefaultZ);
    }

    public void CalcTarget3D(float sensitivity, float xMin, float xMax, float zMin, float zMax)
    {
        CalcTarget3D(sensitivity, xMin, xMax);
        target3D.Z = Math.Clamp(target3D.Z + (target2D.Y * sensitivity), zMin, zMax);
    }

    public void CalcTarget3D(float sensitivity, float xMin, float xMax)
    {
        Vector3 pivot = Pivot;
        target3D = pivot with { X = Math.Clamp(pivot.X + (target2D.X * sensitivity), xMin, xMax) };
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    private Vector3 InPicture(Vector3 place) => cam.ToViewport(place) - centerOffset;

    private Vector3 TowardTarget(float velocity) => Approach.Straight(Pivot, target3D, velocity * Time.Delta);
}
