namespace Zanra;

/// <summary>The special move that sets a team-mate up: nobody intercepts it, and it is always a nice pass.</summary>
public class KillerPass : SkillPass
{
    /// <summary>Seconds for which the receiver shoots better.</summary>
    public const float NICE_PASS_DURATION = 3;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = ["vimor_killerpass_chest"],
    };

    public override ID charBehavID => ID.KillerPass;

    public override ActionClips clips => s_clips;

    protected override bool tellsResistance => false;

    public override bool CanBehaviour() => FindsReceiverInPlay();

    public override void ProcessSingleBehaviour() => StartKillerPass(receiver);

    public override void ProcessMultiBehaviour()
    {
        StartKillerPass(receiver);
        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }

    public override Character? FindReceiver(Character passer) => FindAimedReceiver(passer, Define.KILLER_PASS_DISTANCE);

    public override bool CheckNicePass(Character receiver) => true;

    public override bool CheckInterCept(Character receiver, out bool interceptResistPassActivated)
        => interceptResistPassActivated = false;

    public override void SendNicePass(out bool nicePass, out float nicePassPercent, out float nicePassDuration)
    {
        nicePass = true;
        nicePassPercent = PassValue(character) * (passRow?.nicepass_shootProbGrowth ?? 0);
        nicePassDuration = NICE_PASS_DURATION;
    }

    public void StartKillerPass(Character? receiver) => ThrowStraight(receiver);

    protected override PassData FlightOf(CharacterState record) => BulletOf(record);
}
