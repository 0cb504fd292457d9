using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Works the highlight cameras below it as a camera crew would: the one that is on turns after the clip's player, then
/// after his shot and, when that has dropped, back to him. It zooms so that he is as large from anywhere, and rises over
/// whoever runs into it. Who would fill the picture with his back and has nothing to do with the play is left out of it.
/// While somebody stands before the player, or when a basket was made from afar, the clip's other camera films him.
/// </summary>
[StepOrder(MatchStep.Cameras)]
public sealed class HighlightFraming : Component
{
    /// <summary>
    /// How many metres the picture spans from top to bottom, at what it is aimed at; more by as much as a shot flies above
    /// the ring, or there would be nothing but sky around the ball.
    /// </summary>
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

    /// <summary>Whom a camera hangs over, nearer than this in metres, runs out of its picture in a step.</summary>
    private const float Underfoot = 1.5f;

    /// <summary>Somebody nearer to the camera than this share of the way to what it films is as high as the picture.</summary>
    private const float Foreground = 0.6f;

    /// <summary>Whoever is nearer than this to the clip's player, in metres, may be guarding him.</summary>
    private const float Guarding = 2.5f;

    /// <summary>Whoever has been left out and comes as near as this, in metres, would be missed.</summary>
    private const float Touching = 1.5f;

    /// <summary>Half the width, and the height, of somebody who hides what is behind him, in metres.</summary>
    private const float HalfBody = 0.45f;
    private const float BodyHeight = 2;

    /// <summary>Shorter shots than this, in seconds, would flicker.</summary>
    private const float ShortestShot = 0.8f;

    /// <summary>How long a ball takes from the ring through the net, in seconds.</summary>
    private const float Drop = 0.3f;

    private Camera? _camera;
    private Vector3 _stand;
    private Vector3 _aim;
    private Vector3 _subject;
    private float _shownTime;
    private float _cutTime;
    private bool _followsShot;

    protected override void OnLateFrame()
    {
        CameraManager cameras = CameraManager.Current;
        if (!ReplayManager.isHighlightMode || cameras is not { current: { } camera, ViewTarget: { } star }
            || camera.Object.GetInParents<HighlightFraming>() != this || cameras.IsFilmingScorer)
        {
            return;
        }

        bool isCut = camera != _camera || MathF.Abs(GameTime.local - _shownTime) > 0.5f;
        bool followsShot = IsShotOf(star, Ball.Current.state);
        bool comesBack = !isCut && _followsShot && !followsShot && !IsInPicture(camera, star);
        bool isHidden = !followsShot && (isCut || GameTime.local - _cutTime > ShortestShot) && !Sees(camera, star);
        isCut |= comesBack;
        if ((comesBack || isHidden) && cameras.OtherHighlightCamera is { } other && Sees(other, star))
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
        float height = span + (followsShot ? MathF.Max(0, Ball.Current.position.Y - Basket.Rim.Y) : 0);
        Vector3 subject = followsShot ? AimAtShot(camera, height) : AimAt(star);

        float foreground = Foreground * Vector3.Distance(camera.Transform.Position, subject);
        foreach (Character character in Character.GetAll())
        {
            LeaveOutOrBringBack(character, star, camera, foreground, isCut);
        }

        // A ball that flies past close by would outrun a picture that only eases after it.
        _aim = Vector3.Lerp(followsShot && _followsShot ? _aim + subject - _subject : _aim, subject, share);
        (_subject, _followsShot) = (subject, followsShot);
        camera.Transform.Position = Vector3.Lerp(camera.Transform.Position, ClearOfPlayers(_stand), share);

        Vector3 line = _aim - camera.Transform.Position;
        camera.Transform.Rotation = Angles.Along(line);
        float view = float.RadiansToDegrees(2 * MathF.Atan2(height / 2, line.Length()));
        camera.FieldOfView = Math.Clamp(view, NarrowestView, WidestView);
    }

    /// <summary>Whether the ball is on a shot of his that has not yet dropped through the net.</summary>
    private static bool IsShotOf(Character star, BallState shot)
        => shot.behaviour == BallBehaviour.ID.SHOOT && shot.charID == star.charID
            && !(BallAnimation.Find(shot.animation)?.FindEvent(BallAnimation.Event.GoalIn) is { } goal
                && GameTime.local > shot.time + goal.time + Drop);

    private static bool IsInPicture(Camera camera, Character star)
        => camera.ToViewport(Chest(star)) is { Z: > 0, X: > 0.1f and < 0.9f, Y: > 0.1f and < 0.9f };

    private static Vector3 Chest(Character star) => star.position + new Vector3(0, ChestHeight, 0);

    /// <summary>Whether nobody stands between a camera and the clip's player, and he is not right below it.</summary>
    private static bool Sees(Camera camera, Character star)
    {
        Vector3 from = camera.Transform.Position;
        Vector3 line = Chest(star) - from;
        return line.YZero().Length() > Underfoot && !Character.GetAll().Exists(other =>
        {
            float along = Vector3.Dot((other.position - from).YZero(), line) / line.YZero().LengthSquared();
            Vector3 nearest = from + (line * along);
            return other != star && along is > 0 and < 1 && nearest.Y < BodyHeight
                && VectorEx.DistanceYZero(other.position, nearest) < HalfBody;
        });
    }

    /// <summary>Nobody vanishes while he is seen. Who is needed after all comes back at once.</summary>
    private static void LeaveOutOrBringBack(Character character, Character star, Camera camera, float reach, bool isCut)
    {
        bool isLeftOut = !character.isDrawn;
        if (isCut || !IsNearPicture(camera, character))
        {
            isLeftOut = !IsNeeded(character, star, Guarding)
                && Vector3.Distance(Chest(character), camera.Transform.Position) < reach;
        }
        else if (isLeftOut)
        {
            isLeftOut = !IsNeeded(character, star, Touching);
        }

        if (isLeftOut == character.isDrawn)
        {
            CameraManager.Current.LeaveOut(character, isLeftOut);
        }
    }

    private static bool IsNeeded(Character character, Character star, float reach)
        => character == star || character == Ball.Current.owner
            || VectorEx.DistanceYZero(character.position, star.position) < reach;

    /// <summary>Whether any of him may be seen: from so near, an arm reaches far into a picture.</summary>
    private static bool IsNearPicture(Camera camera, Character character)
        => camera.ToViewport(Chest(character)) is { Z: > 0, X: > -0.2f and < 1.2f };

    private static Vector3 ClearOfPlayers(Vector3 stand)
    {
        foreach (Character character in Character.GetAll())
        {
            if (character.isDrawn && VectorEx.DistanceYZero(character.position, stand) < Elbowroom)
            {
                return stand with { Y = MathF.Max(stand.Y, Overhead) };
            }
        }

        return stand;
    }

    private static Vector3 AimAt(Character star)
        => Approach.Straight(Chest(star), (Chest(star) + Ball.Current.position) / 2, Glance);

    /// <summary>Only half as high as the ball, above the court; but no lower than where the ball is still seen.</summary>
    private static Vector3 AimAtShot(Camera camera, float height)
    {
        Vector3 ball = Ball.Current.position;
        float widest = MathF.Tan(float.DegreesToRadians(WidestView / 2)) * Vector3.Distance(ball, camera.Transform.Position);
        float reach = 0.7f * MathF.Min(height / 2, widest);
        return ball with { Y = MathF.Max((ball.Y + Basket.Rim.Y - Glance) / 2, ball.Y - reach) };
    }
}
