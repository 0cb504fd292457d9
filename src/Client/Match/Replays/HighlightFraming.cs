using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Works the highlight cameras below it as a camera crew would: the one that is on turns after the clip's player and
/// then after his shot, zooms so that he is as large from anywhere, and rises over whoever runs into it. While somebody stands
/// before the player, the other camera of the clip films him.
/// </summary>
[StepOrder(MatchStep.Cameras)]
public sealed class HighlightFraming : Component
{
    /// <summary>How many metres the picture spans from top to bottom, at what it is aimed at.</summary>
    public float span = 4.6f;

    /// <summary>How quickly the camera catches up, per second.</summary>
    public float eagerness = 6;

    private const float ChestHeight = 1.3f;
    private const float NarrowestView = 16;
    private const float WidestView = 62;

    /// <summary>How far the aim leaves the player for a ball that is not his shot, in metres.</summary>
    private const float Glance = 1;

    /// <summary>Somebody nearer than this, in metres, would fill the picture of a low camera.</summary>
    private const float Elbowroom = 2.5f;

    private const float Overhead = 3.4f;

    /// <summary>Half the width, and the height, of somebody who hides what is behind him, in metres.</summary>
    private const float HalfBody = 0.45f;
    private const float BodyHeight = 2;

    /// <summary>Shorter shots than this, in seconds, would flicker.</summary>
    private const float ShortestShot = 0.8f;

    private Camera? _camera;
    private Vector3 _stand;
    private Vector3 _aim;
    private float _shownTime;
    private float _cutTime;

    protected override void OnLateFrame()
    {
        CameraManager cameras = CameraManager.Current;
        if (!ReplayManager.isHighlightMode || cameras is not { current: { } camera, ViewTarget: { } star }
            || camera.Object.GetInParents<HighlightFraming>() != this)
        {
            return;
        }

        bool isCut = camera != _camera || MathF.Abs(GameTime.local - _shownTime) > 0.5f;
        if ((isCut || GameTime.local - _cutTime > ShortestShot) && !Sees(camera, star)
            && cameras.OtherHighlightCamera is { } other && Sees(other, star))
        {
            cameras.SetCurrent(other);
            (camera, isCut) = (other, true);
        }

        if (isCut)
        {
            _cutTime = GameTime.local;
            _camera?.Transform.Position = _stand;
            (_camera, _stand) = (camera, camera.Transform.Position);
        }

        _shownTime = GameTime.local;
        float share = isCut ? 1 : 1 - MathF.Exp(-eagerness * Time.Delta);
        _aim = Vector3.Lerp(_aim, AimAt(star), share);
        camera.Transform.Position = Vector3.Lerp(camera.Transform.Position, ClearOfPlayers(_stand), share);

        Vector3 line = _aim - camera.Transform.Position;
        camera.Transform.Rotation = Angles.Along(line);
        float view = float.RadiansToDegrees(2 * MathF.Atan2(span / 2, line.Length()));
        camera.FieldOfView = Math.Clamp(view, NarrowestView, WidestView);
    }

    /// <summary>Whether nobody stands between a camera and the clip's player.</summary>
    private static bool Sees(Camera camera, Character star)
    {
        Vector3 from = camera.Transform.Position;
        Vector3 line = star.position + new Vector3(0, ChestHeight, 0) - from;
        return !Character.GetAll().Exists(other =>
        {
            float along = Vector3.Dot((other.position - from).YZero(), line) / line.YZero().LengthSquared();
            Vector3 nearest = from + (line * along);
            return other != star && along is > 0 and < 1 && nearest.Y < BodyHeight
                && VectorEx.DistanceYZero(other.position, nearest) < HalfBody;
        });
    }

    private static Vector3 ClearOfPlayers(Vector3 stand)
    {
        foreach (Character character in Character.GetAll())
        {
            if (VectorEx.DistanceYZero(character.position, stand) < Elbowroom)
            {
                return stand with { Y = MathF.Max(stand.Y, Overhead) };
            }
        }

        return stand;
    }

    private static Vector3 AimAt(Character star)
    {
        Ball ball = Ball.Current;
        Vector3 chest = star.position + new Vector3(0, ChestHeight, 0);

        // Only half as high as the ball: following the whole arc would leave nothing but sky in the picture.
        return ball.state.behaviour == BallBehaviour.ID.SHOOT && ball.state.charID == star.charID
            ? ball.position with { Y = (ball.position.Y + Basket.Rim.Y - Glance) / 2 }
            : Approach.Straight(chest, (chest + ball.position) / 2, Glance);
    }
}
