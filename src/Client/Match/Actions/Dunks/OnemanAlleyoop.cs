namespace Zanra;

/// <summary>A ball handler lobs the ball to himself and dunks it.</summary>
public class OnemanAlleyoop : LongDunk
{
    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], Items = [new(Clip, Clip)] };

    public override ID charBehavID => ID.OnemanAlleyoop;

    public override ActionClips clips => s_clips;

    public override void OnAnimEvent(string evt)
    {
        base.OnAnimEvent(evt);
        if (evt == CharAnimEvents.ballOut)
        {
            ReportSkill(charBehavID);
        }
    }

    protected override string ChooseClip() => Clip;
}
