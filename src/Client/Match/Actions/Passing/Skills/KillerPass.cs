namespace Zanra;

/// <summary>The special move that sets a team-mate up: nobody intercepts it, and it is always a nice pass.</summary>
public class KillerPass : SkillPass
{
    /// <summary>Seconds for which the receiver shoots better.</summary>
    public const float NICE_PASS_DURATION = 3;

    private static readonly ActionClips s_clips = new()
    {
        Events = [AnimEvents.BallOut],
        Items = ["vimor_killerpass_chest"],
    };

    public override ID charBehavID => ID.KillerPass;

    public override ActionClips clips => s_clips;

    protected override bool tellsResistance => false;

    public override bool CanBehaviour()
    {
        if (!ownsBall)
        {
            return false;
        }

        receiver = FindReceiver(character);
        return receiver != null && (gameManager.isDuringGame || GameModeHelper.isNotMainMode);
    }

    public override void ProcessSingleBehaviour() => StartKillerPass(receiver);

    public override void ProcessMultiBehaviour()
    {
        StartKillerPass(receiver);
        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }

    public override Character? FindReceiver(Character passer)
    {
        if (aimedPass is not { } aimed)
        {
            return FindReceiverByAngle(passer, Define.KILLER_PASS_DISTANCE);
        }

        return aimed.FindReceiverInGroup(passer) is { } mate
            && VectorEx.DistanceYZero(mate.position, passer.position) <= Define.KILLER_PASS_DISTANCE
                ? mate
                : null;
    }

    public override bool CheckNicePass(Character receiver) => true;

    public override bool CheckInterCept(Character receiver, out bool interceptResistPassActivated)
        => interceptResistPassActivated = false;

    public override void SendNicePass(out bool nicePass, out float nicePassPercent, out float nicePassDuration)
    {
        nicePass = true;
        nicePassPercent = PassValue(character) * (passRow?.nicepass_shootProbGrowth ?? 0);
        nicePassDuration = NICE_PASS_DURATION;
    }

    public void StartKillerPass(Character? receiver)
    {
        if (!server || receiver == null)
        {
            return;
        }

        PassData pass = GetPassData(receiver) with { isLongPass = false };
        BeginThrow(pass, receiver, YawTo(receiver.position), animationInventory.name);
        Throw(pass, receiver, dontNotify: !GameModeHelper.singlePlay);
    }

    protected override PassData FlightOf(CharacterState record) => BulletOf(record);
}
