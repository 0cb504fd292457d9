namespace Zanra;

/// <summary>
/// A ball handler squares up to the rim and sizes his defender up, for as long as the drive button is held.
/// </summary>
public sealed class Faceup : Footwork
{
    private const string Clip = "faceup";

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };

    /// <summary>No move has been begun out of this face-up yet.</summary>
    public bool transition = true;

    public override ID charBehavID => ID.Faceup;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour()
    {
        BeginFaceup();
        NotifyStateChanged(false);
    }

    public override void ProcessMultiBehaviour() => StartFaceup();

    /// <summary>Squares up where a match server decides.</summary>
    public void StartFaceup()
    {
        BeginFaceup();
        AnnounceAndAwaitEcho();
    }

    protected override void OnFrame()
    {
        if (!server || !transition || (!rectangleInput && animator.animEnd && DribbleOrRunOn()))
        {
            return;
        }

        transition = stickSector switch
        {
            StickSector.Left or StickSector.Right => !Try(ID.Drivein),
            StickSector.AwayFromRim => !Try(ID.CrossoverBack),
            _ => true,
        };
    }

    private void BeginFaceup()
    {
        transition = true;
        BeginClip(position.YZero(), yawToRim, Clip);
        state.forceAnimPlay = false;
        state.collision = false;
    }
}
