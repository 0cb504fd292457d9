using System.Numerics;

namespace Zanra;

/// <summary>
/// A dribbler squares up and chooses the side on which the ball goes behind his back. The clip that runs goes on.
/// </summary>
public sealed class BehindBack : Footwork
{
    /// <summary>The ball went to the left at the last start.</summary>
    public bool bLeftDribble = true;

    public override ID charBehavID => ID.BehindBack;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour()
    {
        BeginBehindBack();
        Announce();
    }

    public override void ProcessMultiBehaviour() => StartBehindBack();

    public override void OnAnimEnd(string animState) => DribbleOrRunOn();

    /// <summary>A clip that loops tells of its end only once, and that may have been before the move.</summary>
    protected override void OnFrame()
    {
        if (server && animator.animEnd)
        {
            DribbleOrRunOn();
        }
    }

    private void StartBehindBack()
    {
        BeginBehindBack();
        ShowClip("");
        AnnounceAtOnce();
    }

    private void BeginBehindBack()
    {
        bLeftDribble = NearestMarker() is { } marker
            ? !stat.GetTargetLeft(position, rim.Position, marker.position)
            : stat.GetTargetLeft(rim.Position, gameManager.BaseBallPositon, position);
        BeginStateAtRest(position.YZero(), yawToRim);
        FadeInAndCollide();
    }

    private Character? NearestMarker()
        => stat.GetMarkingCharacters(position, rim.Position, stat.global.interfereAngle, stat.global.interfereRadius)
            .MinBy(marker => Vector3.Distance(marker.position, position));
}
