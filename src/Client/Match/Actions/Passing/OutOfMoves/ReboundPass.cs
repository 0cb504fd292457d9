namespace Zanra;

/// <summary>The outlet pass, thrown before the rebounder is back on the floor.</summary>
public class ReboundPass : MidMovePass
{
    private const string Front = "pass_reboundpass_front";
    private const string Left = "pass_reboundpass_left";
    private const string Right = "pass_reboundpass_right";
    private const string Back = "pass_reboundpass_back";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        ByName = [Front, Left, Right, Back],
    };

    public override ID charBehavID => ID.ReboundPass;

    public override ActionClips clips => s_clips;

    public override bool AdditionalCondition(float distance) => distance > Define.DISTANCE_LONGPASS;

    protected override string ClipToward(float receiverAngle) => receiverAngle switch
    {
        > -45 and < 45 => Front,
        > 45 and < 135 => Right,
        (> 135 and < 180) or (> -180 and < -135) => Back,
        _ => Left,
    };
}
