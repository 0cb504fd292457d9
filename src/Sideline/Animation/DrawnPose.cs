using System.Numerics;

namespace Sideline;

/// <summary>
/// What the eye gets on top of the clips: planted feet that hold their place through fades, turns and pushes, elbows
/// that never whip around, a head that follows the play, and arms that don't sink into a belly. Nothing of it ever goes
/// back into the game.
/// </summary>
internal sealed class DrawnPose(Skeleton skeleton)
{
    private const float FarthestStep = 1;
    private const double LongestBlink = 0.3;

    /// <summary>Metres from the prop to a wrist that lets it go, and to the hips when no belly is near it.</summary>
    private const float FarFromHand = 0.45f;
    private const float FarFromBelly = 0.75f;

    /// <summary>So much nearer, both count wholly.</summary>
    private const float Fading = 0.2f;

    /// <summary>Seconds that hands and prop take to get before the belly or back.</summary>
    private const float TimeToBelly = 0.15f;

    private readonly Pose _pose = new(skeleton.BoneCount);
    private readonly SolvedPose _solved = new(skeleton);
    private readonly FootLock[] _feet = [new(skeleton, 0), new(skeleton, 1)];
    private readonly Elbow[] _elbows = [new(skeleton, Skeleton.LeftArm), new(skeleton, Skeleton.RightArm)];
    private readonly Gaze _gaze = new(skeleton);
    private float _beforeBelly;
    private Placement _place;
    private double _now = double.NegativeInfinity;

    /// <summary>Fits a pose to where the body stands; asked again in the same moment, it answers the same.</summary>
    public SolvedPose Follow(Pose posed, Placement place, Vector3? watched, double now, GazeWeights weights)
    {
        if (now == _now && place == _place)
        {
            return _solved;
        }

        // Nobody saw how feet and elbows came to where they are now.
        if (now - _now > LongestBlink || Vector3.Distance(place.Position, _place.Position) > FarthestStep)
        {
            _feet[0].Reset();
            _feet[1].Reset();
            _elbows[0].Reset();
            _elbows[1].Reset();
        }

        float seconds = (float)Math.Clamp(now - _now, 0, 1);
        _now = now;
        _place = place;
        _pose.CopyFrom(posed);
        _feet[0].Apply(_pose, place, seconds, mayStep: !_feet[1].IsInAir);
        _feet[1].Apply(_pose, place, seconds, mayStep: !_feet[0].IsInAir);
        _gaze.Apply(_pose, watched, seconds, weights);
        if (skeleton.Belly > 0)
        {
            HoldPropBeforeBelly(seconds);
        }

        _solved.Solve(_pose);
        _elbows[0].Apply(_solved, seconds);
        _elbows[1].Apply(_solved, seconds);
        _solved.FillSkinMatrices();
        return _solved;
    }

    /// <summary>
    /// Clips hold a prop before a usual belly: a larger one would swallow the arms, so hands and prop go before that.
    /// </summary>
    private void HoldPropBeforeBelly(float seconds)
    {
        float isHeld = _pose.PropControl * MathF.Min(Holds(Skeleton.LeftArm), Holds(Skeleton.RightArm));
        float isNear = Math.Clamp((FarFromBelly - Vector3.Distance(_pose.Prop, _pose.Hips)) / Fading, 0, 1);
        _beforeBelly += Math.Clamp((isHeld * isNear) - _beforeBelly, -seconds / TimeToBelly, seconds / TimeToBelly);
        Vector3 ahead = Vector3.Transform(Vector3.UnitZ, _pose.Rotations[0]) with { Y = 0 };
        Vector3 shift = ahead * (skeleton.Belly * _beforeBelly);
        _pose.Prop += shift;
        _pose.Goals[Skeleton.LeftArm].Position += shift;
        _pose.Goals[Skeleton.RightArm].Position += shift;
    }

    private float Holds(int arm) => Math.Clamp(
        (FarFromHand - Vector3.Distance(_pose.Prop, _pose.Goals[arm].Position)) / Fading, 0, 1);
}
